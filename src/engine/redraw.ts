/** Whether anything on the stage changed since it was drawn last. A frame in which nothing did is not drawn at all. */
export const picture = { changed: true };

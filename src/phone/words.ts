/** The names of heroes 1 to 4 in the paths of their pictures. */
export const words = ['lin', 'lu', 'gu', 'qin'] as const;

/** The names of heroes 1 to 4 in the paths of their pictures. */
export const heroNames = ['lin', 'lu', 'gu', 'qin'] as const;

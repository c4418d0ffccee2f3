/** The heroes in the order of their numbers, as the paths of their pictures call them. */
export const words = ['lin', 'lu', 'gu', 'qin'] as const;

/** The sheet that questions, rules and lists stand on, for scene trees. It takes any size. */
export const paper = { type: 'Image', skin: 'commonUI/small_bg.png', sizeGrid: '80,170,80,170' } as const;

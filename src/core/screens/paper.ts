/** Scene tree entry for the paper sheet behind questions, rules and lists. It can be stretched to any size. */
export const paper = { type: 'Image', skin: 'commonUI/small_bg.png', sizeGrid: '80,170,80,170' } as const;

/** Large pictures (moments.ts) that show the heroine. The small portrait beside her lines is hidden there. */
export const showingHer: ReadonlySet<string> = new Set(
  [
    ...['ticket_lamp', 'thermometer', 'wall_between', 'six_backs_1', 'six_backs_4'],
    ...['his_hand_hers', 'watch_in_palm', 'chords', 'only_shoes', 'dark_window', 'dark_window_asleep'],
    ...[1, 2, 4, 11, 12, 13, 14, 16, 17, 18, 19, 20, 21, 22].map(number => `date_${number}`),
  ].map(name => `cg_${name}`),
);

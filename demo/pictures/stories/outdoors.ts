/** The outdoor places of the stories. Rain and snow fall there, also in front of the people. */
export const outdoors: ReadonlySet<string> = new Set([
  ...[
    'street',
    'street_lamp',
    'bar_alley',
    'harbour',
    'harbour_ship',
    'ship_deck',
    'open_sea',
    'rooftop',
    'balcony',
    'park',
    'platform',
    'platform_empty',
    'moon_hill',
    'tiled_roof',
    'hill_steps',
    'back_steps',
    'back_steps_whole',
    'back_lane',
  ],
  ...['harbour_unlit', 'harbour_ship_unlit', 'tower_square', 'lighthouse', 'lighthouse_unlit', 'ticket_booth'],
]);

/** People who sit with their backs to the camera, as in an audience or at a counter. */
import { pillow, put, together, turned, type Solid } from '../../space/forms';
import { plaster } from '../../space/paints';

/** A head and an upper body above a seat of the usual height. `i` chooses the colours and the size. */
export function guest(i: number): Solid {
  const hair = ['#4a3448', '#7a4a3c', '#2e2c50', '#8f88a8', '#5c3a34'][(i * 3) % 5]!;
  const coat = ['#4f6a8c', '#8a6a9c', '#5a7a6c', '#a87a5c'][(i * 5) % 4]!;
  return put(
    together(
      pillow([0, 0.44, 0], [0.4, 0.6, 0.24], 0.1, plaster(coat)),
      pillow([0, 0.8, 0], [0.48, 0.22, 0.24], 0.1, plaster(coat)),
      turned([0, 1.02, 0], '0.05,0 0.1,0.05 0.118,0.14 0.1,0.23 0.05,0.27 0.001,0.28', { paint: hair, gloss: 0.25 }, { shades: false }),
    ),
    [((i * 11) % 5) * 0.02 - 0.04, 0, 0],
    { size: (i * 7) % 4 ? 1 : 0.94 },
  );
}

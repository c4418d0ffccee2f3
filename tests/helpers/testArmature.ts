/** The file of a minimal animated figure: a body and an arm that waves, each a square of 50 points in a picture of 100 by 50. */
export function testArmature(): ArrayBuffer {
  const wave = (duration: number, angle: number) => ({
    bone: [
      {
        name: 'arm',
        rotateFrame: [
          { duration: duration / 2, tweenEasing: 0 },
          { duration: duration / 2, tweenEasing: 0, rotate: angle },
          { duration: 0 },
        ],
      },
    ],
    duration,
  });
  const ske = {
    name: 'doll',
    version: '5.5',
    compatibleVersion: '5.5',
    frameRate: 20,
    armature: [
      {
        type: 'Armature',
        name: 'doll',
        frameRate: 20,
        bone: [{ name: 'root' }, { name: 'arm', parent: 'root', transform: { x: 25, y: -75 } }],
        slot: [
          { name: 'body', parent: 'root' },
          { name: 'arm', parent: 'arm' },
        ],
        skin: [
          {
            slot: [
              { name: 'body', display: [{ name: 'body', transform: { y: -50, scY: 2 } }] },
              { name: 'arm', display: [{ name: 'arm', transform: { x: 25 } }] },
            ],
          },
        ],
        animation: [
          { name: 'talk_1', ...wave(10, -60) },
          { name: 'talk_2', ...wave(20, 20) },
        ],
      },
    ],
  };
  const tex = {
    name: 'doll',
    width: 100,
    height: 50,
    SubTexture: [
      { name: 'body', x: 0, y: 0, width: 50, height: 50 },
      { name: 'arm', x: 50, y: 0, width: 50, height: 50 },
    ],
  };
  return new TextEncoder().encode(JSON.stringify({ ske, tex })).buffer;
}

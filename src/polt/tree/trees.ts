import {
  back,
  below,
  crossed,
  deadEnd,
  four,
  last,
  line,
  ownFirst,
  ownLast,
  parting,
  question,
  section,
  swapped,
  leadsTo,
  leadsToOwn,
  title,
  toNext,
  two,
  withMeetingPoint,
  type Tree,
} from './Tree';

const white = { color: '#ffffff' };
const pale = { color: '#e1ddea' };
const large = { color: '#ffffff', fontSize: 26 };

/**
 * The choice trees of the main story, one for each of its ten chapters. `Tree.ts` explains the words. A new tree is a new row here, with the
 * text `tree_map_title_<number>` and the picture `polt_tree_bg_<number>` in the data.
 */
export const trees: readonly Tree[] = [
  {
    view: 'poltTreeMapUI',
    top: 89,
    sections: [
      section([16, 104, 1902, 388], [57, 248.5])(title(225), question(toNext(), deadEnd(140, ownLast(200, 225)))),
      section([743, -15, 3070, 507], [800, 148.5])(
        title(250),
        two(),
        title(),
        question(
          leadsTo(-100, ownLast(), question(leadsTo(0, ownFirst(200, 225), question(back(-60), back(60))), deadEnd(-200))),
          below(180),
        ),
      ),
      section([3228, -19, 216, 471], [3250, 148.5])(),
      section([3431, -18, 216, 471], [3455, 148.5])(title(250), two(250)),
      section([4371, 120, 223, 301], [4380, 148.5])(title(280), two(472, 474)),
      section([5740, 72, 624, 311], [5600, 148.5])(title(), two()),
      section([6384, 26, 939, 385], [6390, 148.5])(title(250), parting(200)),
    ],
    lights: { img_10011: 'first', img_point_10010021: 'first', img_point_10010031: 'first' },
    looks: { lbl_10010011: pale },
  },
  {
    view: 'poltTreeMap_IIUI',
    sections: [
      section([36, 170, 978, 453], [57, 306])(title(), two(225)),
      section([862, 13, 951, 584], [870, 306])(title(), question(back(100, 250), back(-100, 250))),
      section([1748, 209, 1679, 285], [1760, 306])(
        title(280),
        question(deadEnd(120), leadsTo(-100, ownLast(), question(toNext(225), swapped(deadEnd(-200))))),
      ),
      section([3052, 48, 1133, 456], [3110, 306])(),
      section([3303, 102.5, 996, 503], [3315, 306])(),
      section([3514, 44, 1687, 532], [3520, 306])(
        title(280),
        two(250),
        title(250),
        question(back(-200, 250), back(0, 250), back(200, 250)),
        title(250),
        two(250),
      ),
      section([5743, 55, 368, 532], [5750, 306])(),
    ],
    lights: { img_20010010012_ex_1: 'always', img_point_20010010012: 'always' },
    looks: {
      detail_polt_index_0: white,
      lbl_start_200: white,
      lbl_start_200_ex: white,
      lbl_20011: pale,
      lbl_20012: pale,
      lbl_20010010021: pale,
      lbl_20010010022: pale,
      lbl_20010010022_ex: pale,
    },
  },
  {
    view: 'poltTreeMap_IIIUI',
    sections: [
      section([39, 157], [82, 333])(title(), two()),
      section([903, 126], [898, 341])(title(250)),
      section([1356, 228], [1424, 342])(title(), two()),
      section([2231, 140], [2246, 337])(),
      section([2443, 140], [2458, 337])(),
      section([2664, 234], [2668, 338])(title(250), withMeetingPoint(two(280))),
      section([3659, 234, 360, 300], [3663, 338])(),
    ],
  },
  {
    view: 'poltTreeMap_IVUI',
    sections: [
      section([91, 127], [81, 292])(title(250), two()),
      section([912, 88], [947, 292])(title(), two(333, 243)),
      section([1918, 42.5], [1874, 285.5])(question(deadEnd(-95, ownLast(231, 300)), toNext(ownFirst(231, 231)))),
      section([2667, 199], [2734.5, 385])(
        title(),
        question(
          leadsToOwn(
            -110,
            ownFirst(150, 250),
            question(
              leadsToOwn(-245, 167, question(back(-345, 250), back(-143.5, 242))),
              leadsToOwn(17, 170, { ...question(back(-36.5, 235), back(72, 248)), meetsAt: -36.5 }),
            ),
          ),
          below(200, 150),
        ),
      ),
      section([4420, 132], [4420, 241.5])('below the screen', title(241), two(242, 244)),
      section([4558, 163.5], [4626, 241.5])(title(), withMeetingPoint(two())),
      section([5410, 163.5, 400, 300], [5478, 241.5])(),
    ],
    looks: { lbl_40010010010010011: pale, lbl_40010010010010012: pale },
  },
  {
    view: 'poltTreeMap_VUI',
    sections: [
      section([53, 157, 947, 513], [90, 272])(title(), question(toNext(150), deadEnd(190, ownLast(150, 380)))),
      section([788, 107, 1011, 362], [809, 270.5])(title(), two()),
      section([1612, 64, 1883, 556], [1627, 268])(title(250), two(), title(250), two(250)),
      section([3189, 282, 1876, 374], [3203, 262])(
        title(250),
        line('dark'),
        question(leadsToOwn(0, ownLast(250, 250), two()), deadEnd(190, ownLast(250, 280))),
        line('img_line_50010010010011'),
      ),
      section([4665, 142, 1152, 255], [4718, 259])(title(250), two(300)),
      section([5627, 81, 1159, 362], [5683, 260])(),
      section([5838, 81, 1159, 362], [5894, 260])(title(250), parting(250)),
    ],
  },
  {
    view: 'poltTreeMap_VIUI',
    sections: [
      section([78, 158, 947, 513], [78, 259])(title(250), two(410, 400), title(), title(), two(150), title()),
      section([2193, 97, 1011, 362], [2213, 258])(question(toNext(), deadEnd(190, ownLast(300, 200)))),
      section([2714, 59, 1883, 556], [2731, 258])(title(), question(toNext(crossed(ownFirst())), deadEnd(190, ownLast(200, 280)))),
      section([3718, 89, 293, 449], [3736, 256])(),
      section([3956, 140, 1196, 255], [4008, 258])(title(250), two(300)),
      section([4922, 76, 1159, 362], [4976, 252])(
        title(),
        two(),
        line('dark'),
        title(),
        question(toNext(350), deadEnd(190, ownLast(400, 200))),
      ),
      section([6436, 76, 1187, 362], [6491, 253])(title(250), parting(380)),
    ],
    looks: { detail_polt_index_4: white, lbl_start_600100100100100: large },
  },
  {
    view: 'poltTreeMap_VIIUI',
    sections: [
      section([60, 157, 947, 513], [75, 254])(title(250), two(300), title(), question(toNext(380), deadEnd(183, ownLast(380, 300)))),
      section([1783, 84, 1011, 362], [1803, 254.5])(question(deadEnd(-210, ownLast(250, 200)), toNext(400))),
      section([2533, 48, 1883, 556], [2549, 255])(title(), two(400)),
      section([3564, 265, 1876, 374], [3579, 248])(),
      section([3758, 130, 1152, 255], [3810, 249])(title(), two()),
      section([4580, 68, 1159, 362], [4636, 247])(title(), two(427, 428)),
      section([5619, 66, 447, 362], [5673, 247])(),
    ],
    lights: { img_70010012_ex: 'always' },
    looks: { detail_polt_index_2: white, lbl_start_700100100: large },
  },
  {
    view: 'poltTreeMap_VIIIUI',
    sections: [
      section([60, 182, 947, 513], [95, 250.5])(),
      section([332, 132, 1011, 362], [340, 251])(title(250), two()),
      section([1200, 50, 1883, 556], [1215, 257])(title(), two(350)),
      section([2230, 237, 1876, 374], [2202, 242])(title(250), question(toNext(250), swapped(deadEnd(195, ownLast(250, 250))))),
      section([3047, 123, 1152, 255], [3099, 240])(title(), question(toNext(300), swapped(deadEnd(195)))),
      section([3940, 57, 1159, 362], [3996.5, 237])(line('dark'), two(320)),
      section([4641, 62, 413, 362], [4696, 235])(),
    ],
    lights: { img_80010010010011_ex: 'always', img_80010010010010011_ex: 'always' },
  },
  {
    view: 'poltTreeMap_IXUI',
    sections: [
      section([86, 157], [118, 297])(title(), question(toNext(), swapped(deadEnd(195, ownLast(200, 300))))),
      section([879, 143], [912, 291])(title(205), four(back, -200, -70, 70, 195)),
      section([1649, 79], [1665, 290])(),
      section([1953, 282], [1928, 288.5])(title(), two(310), title(), question(toNext(250), swapped(deadEnd(190, ownLast(410, 200))))),
      section([3418, 161.5], [3470, 287])(),
      section([3673, 103], [3729, 287])(title(), question(leadsTo(0, ownFirst(250, 200), two()), swapped(deadEnd(190, ownLast(250, 200))))),
      section([5108, 103, 400, 362], [5164, 290])(),
    ],
    lights: { img_point_90010010010010010011: 'always' },
  },
  {
    view: 'poltTreeMap_XUI',
    sections: [
      section([54, 207, 324, 330], [77, 332])(),
      section([331, 175, 316, 362], [349, 330])(),
      section([618, 128, 239, 556], [616, 332])(),
      section([906, 332, 1334, 374], [879, 334])(
        title(),
        question(leadsTo(0, ownFirst(), two()), deadEnd(200, crossed(ownLast(220, 200)))),
      ),
      section([2198, 211, 262, 255], [2250, 335.5])(),
      section([2458, 159.5, 1159, 362], [2517, 335.5])(title(), four(back, -200, -70, 60, 190)),
      section([3777, 159, 932, 362], [3275, 328])(
        title(200, '_ex_1'),
        four(back, -200, -70, 60, 190),
        title(200, '_ex'),
        four(last, -200, -70, 60, 190),
      ),
    ],
    lights: { img_100010010010011_ex_1: 'always', img_point_100010010010011: 'always' },
  },
];

/** Text key of a label. One answer uses a text of another chapter. */
export const textKeyOf = (label: string): string => (label === 'lbl_90010010010010010021' ? 'lbl_70010010010010010021' : label);

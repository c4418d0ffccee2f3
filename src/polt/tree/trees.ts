import {
  back,
  below,
  crossed,
  end,
  last,
  leadsTo,
  leadsToOwn,
  on,
  ownFirst,
  ownLast,
  question,
  section,
  title,
  two,
  type Answer,
  type Question,
  type Section,
} from './Way';

const four = (to: (row: number, width: number) => Answer): Question => question(to(-2, 150), to(-0.7, 150), to(0.6, 150), to(1.9, 150));
const parting = (width: number): Question => question(last(-1, width), last(1, width));

/** Text key for an answer's plate. One answer uses the text of another chapter. */
export const plateKey = (answer: string): string => `lbl_${answer === '90010010010010010021' ? '70010010010010010021' : answer}`;

/** The choices of the main story, by data chapter. */
export const trees: Readonly<Record<number, readonly Section[]>> = {
  1: [
    section(16, 193, 57, 305)(title(220), question(on(-1), end(1.2))),
    section(743, 74, 800, 205)(
      title(250),
      two(),
      title(),
      question(leadsTo(question(leadsTo(question(back(-0.6), back(0.6)), 1, ownFirst(200, 220)), end(-1)), -1, ownLast()), below(1.8)),
    ),
    section(3228, 70, 3290, 205)(),
    section(3431, 71, 3493, 205)(title(220), two()),
    section(4371, 209, 4300, 205)(title(280), two(472, 474)),
    section(5740, 161, 5440, 205)(title(), two()),
    section(6384, 115, 6230, 205)(title(250), parting(200)),
  ],
  2: [
    section(36, 170, 57, 306)(title(), two(200, 220)),
    section(862, 13, 870, 306)(title(), question(back(1), back(-1))),
    section(1748, 209, 1690, 306)(title(280), question(end(1.2), leadsTo(question(on(1, 220), end(-1)), -1, ownLast()))),
    section(3052, 48, 3040, 306)(),
    section(3303, 102.5, 3250, 306)(),
    section(3514, 44, 3460, 306)(title(280), two(), title(), question(back(-2), back(0), back(2)), title(220), two()),
    section(5743, 55, 5510, 306)(),
  ],
  3: [
    section(39, 157, 82, 333)(title(), two()),
    section(903, 126, 898, 341)(title(250)),
    section(1356, 228, 1424, 342)(title(), two()),
    section(2231, 140, 2246, 337)(),
    section(2443, 140, 2458, 337)(),
    section(2664, 234, 2668, 338)(title(250), two(280), 'junction'),
    section(3659, 234, 3663, 338)(),
  ],
  4: [
    section(91, 127, 81, 292)(title(250), two()),
    section(912, 88, 947, 292)(title(), two(333, 243)),
    section(1918, 42.5, 1874, 285.5)(question(end(-0.95, ownLast(231, 300)), on(1, ownFirst(231, 231)))),
    section(
      2667,
      199,
      2734.5,
      385,
    )(title(), {
      ...question(
        leadsToOwn(
          question(
            leadsToOwn(question(back(-1, 250), back(1, 242)), -1.35, 167),
            leadsToOwn({ ...question(back(-0.55, 235), back(0.55, 248)), exit: -0.55 }, 1.27, 170),
          ),
          -1.1,
          ownFirst(150, 250),
        ),
        below(2, 150),
      ),
      exit: -1.45,
    }),
    section(4420, 132, 4420, 241.5)('hidden', title(241), two(242, 244)),
    section(4558, 163.5, 4626, 241.5)(title(), two(), 'junction'),
    section(5410, 163.5, 5478, 241.5)(),
  ],
  5: [
    section(53, 157, 90, 272)(title(), question(on(0, 150), end(1.9, ownLast(150, 380)))),
    section(788, 107, 809, 270.5)(title(), two()),
    section(1612, 64, 1627, 268)(title(250), two(), title(250), two(250)),
    section(3189, 282, 3203, 262)(title(250), question(leadsToOwn(two(), 0, ownLast(250, 250)), end(1.9, ownLast(250, 280)))),
    section(4665, 142, 4718, 259)(title(250), two(300)),
    section(5627, 81, 5683, 260)(),
    section(5838, 81, 5894, 260)(title(250), parting(250)),
  ],
  6: [
    section(78, 158, 78, 259)(title(250), two(410, 400), title(), title(), two(150), title()),
    section(2193, 97, 2213, 258)(question(on(0), end(1.9, ownLast(300, 200)))),
    section(2714, 59, 2731, 258)(title(), question(on(0, crossed(ownFirst())), end(1.9, ownLast(200, 280)))),
    section(3718, 89, 3736, 256)(),
    section(3956, 140, 4008, 258)(title(250), two(300)),
    section(4922, 76, 4976, 252)(title(), two(), title(), question(on(0, 350), end(1.9, ownLast(400, 200)))),
    section(6436, 76, 6491, 253)(title(250), parting(380)),
  ],
  7: [
    section(60, 157, 75, 254)(title(250), two(300), title(), question(on(0, 380), end(1.83, ownLast(380, 300)))),
    section(1783, 84, 1803, 254.5)(question(end(-2.1, ownLast(250, 200)), on(0, 400))),
    section(2533, 48, 2549, 255)(title(), two(400)),
    section(3564, 265, 3579, 248)(),
    section(3758, 130, 3810, 249)(title(), two()),
    section(4580, 68, 4636, 247)(title(), two(427, 428)),
    section(5619, 66, 5673, 247)(),
  ],
  8: [
    section(60, 182, 95, 250.5)(),
    section(332, 132, 340, 251)(title(250), two()),
    section(1200, 50, 1215, 257)(title(), two(350)),
    section(2230, 237, 2202, 242)(title(250), question(on(0, 250), end(1.95, ownLast(250, 250)))),
    section(3047, 123, 3099, 240)(title(), question(on(0, 300), end(1.95))),
    section(3940, 57, 3996.5, 237)(two(320)),
    section(4641, 62, 4696, 235)(),
  ],
  9: [
    section(86, 157, 118, 297)(title(), question(on(0), end(1.95, ownLast(200, 300)))),
    section(879, 143, 912, 291)(title(205), four(back)),
    section(1649, 79, 1665, 290)(),
    section(1953, 282, 1928, 288.5)(title(), two(310), title(), question(on(0, 250), end(1.9, ownLast(410, 200)))),
    section(3418, 161.5, 3470, 287)(),
    section(3673, 103, 3729, 287)(title(), question(leadsTo(two(), 0, ownFirst(250)), end(1.9, ownLast(250)))),
    section(5108, 103, 5164, 290)(),
  ],
  10: [
    section(54, 207, 77, 332)(),
    section(331, 175, 349, 330)(),
    section(618, 128, 616, 332)(),
    section(906, 332, 879, 334)(title(), question(leadsTo(two(), 0, ownFirst()), end(2, crossed(ownLast(220))))),
    section(2198, 211, 2250, 335.5)(),
    section(2458, 159.5, 2517, 335.5)(title(), four(back)),
    section(3777, 159, 3275, 328)(title(200, '_ex_1'), four(back), title(200, '_ex'), four(last)),
  ],
};

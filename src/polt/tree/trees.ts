import { back, end, last, leadsTo, on, ownFirst, ownLast, question, title, type Answer, type Section } from './Way';

const two = question(back(-1), back(1));
const four = (to: (row: number) => Answer) => question(to(-2), to(-0.7), to(0.6), to(1.9));
const plain: Section = [];
const common: Section = [title, two];
const parting: Section = [title, question(last(-1), last(1))];

/** Marks an answer whose follow-up question has ids that begin with the id of this answer. */
const under = (answer: Answer): Answer => ({ ...answer, ownQuestion: true });

/** Text key for an answer's plate. One answer uses the text of another chapter. */
export const plateKey = (answer: string): string => `lbl_${answer === '90010010010010010021' ? '70010010010010010021' : answer}`;

/** The choices of the main story, by data chapter. */
export const trees: Readonly<Record<number, readonly Section[]>> = {
  1: [
    [title, question(on(-1), end(1.2))],
    [
      title,
      two,
      title,
      question(leadsTo(question(leadsTo(question(back(-0.6), back(0.6)), 1, ownFirst), end(-1)), -1, ownLast), back(1.5)),
    ],
    plain,
    common,
    common,
    common,
    parting,
  ],
  2: [
    common,
    [title, question(back(1), back(-1))],
    [title, question(end(1.2), leadsTo(question(on(1), end(-1)), -1, ownLast))],
    plain,
    plain,
    [title, two, title, question(back(-1.5), back(0), back(1.5)), title, two],
    plain,
  ],
  3: [common, [title], common, plain, plain, common, plain],
  4: [
    common,
    common,
    [question(end(-1), on(1, ownFirst))],
    [
      title,
      {
        ...question(
          under(
            leadsTo(
              question(under(leadsTo(question(back(-0.7), back(0.7)), -1)), under(leadsTo(question(back(-0.6), back(0.6)), 0.9))),
              -1.5,
              ownFirst,
            ),
          ),
          back(1.5),
        ),
        exit: -1.5,
      },
    ],
    common,
    common,
    plain,
  ],
  5: [
    [title, question(on(0), end(1.9))],
    common,
    [title, two, title, two],
    [title, question(under(leadsTo(two, 0, ownLast)), end(1.9))],
    common,
    plain,
    parting,
  ],
  6: [
    [title, two, title, title, two, title],
    [question(on(0), end(1.9))],
    [title, question(on(0, ownLast), end(1.9))],
    plain,
    common,
    [title, two, title, question(on(0), end(1.9))],
    parting,
  ],
  7: [[title, two, title, question(on(0), end(1.9))], [question(end(-2), on(0))], common, plain, common, common, plain],
  8: [plain, common, common, [title, question(on(0), end(1.9))], [title, question(on(0), end(1.9))], [two], plain],
  9: [
    [title, question(on(0), end(1.9))],
    [title, four(back)],
    plain,
    [title, two, title, question(on(0), end(1.9))],
    plain,
    [title, question(leadsTo(two, 0, ownFirst), end(1.9))],
    plain,
  ],
  10: [
    plain,
    plain,
    plain,
    [title, question(leadsTo(two, 0, ownFirst), end(1.9, ownFirst))],
    plain,
    [title, four(back)],
    [{ ending: '_ex_1' }, four(back), { ending: '_ex' }, four(last)],
  ],
};

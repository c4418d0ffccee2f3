import type { Road, Section } from './screenplay';

/** What follows the last line of a branch. */
export type End = { to: 'question' } | { to: 'road'; road: Road } | { to: 'end' };

/**
 * How the branches of a section are connected. 汇合 joins the answers to the last question that still has two open branches. With one open
 * branch only, that branch simply goes on.
 */
export function endsOf({ roads }: Section): Map<Road, End> {
  const ends = new Map<Road, End>(roads.map(road => [road, road.question.length ? { to: 'question' } : { to: 'end' }]));
  /** The questions so far, each with its answers' branches. */
  const asked: { from: Road; answers: Road[] }[] = [];
  const openEnds = (road: Road): Road[] => {
    if (road.isDead) return [];
    const end = ends.get(road)!;
    if (end.to === 'road') return openEnds(end.road);
    if (end.to === 'end') return [road];
    return asked.find(({ from }) => from === road)?.answers.flatMap(openEnds) ?? [];
  };
  for (const road of roads) {
    if (road.joins) {
      const fork = asked.findLast(({ answers }) => new Set(answers.flatMap(openEnds)).size > 1);
      for (const open of fork?.answers.flatMap(openEnds) ?? []) ends.set(open, { to: 'road', road });
    }
    asked.find(({ from }) => from.question.some(({ key }) => key === road.key))?.answers.push(road);
    if (road.question.length) asked.push({ from: road, answers: [] });
  }
  return ends;
}

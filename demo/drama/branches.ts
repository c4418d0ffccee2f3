import type { Branch, Section } from './screenplay';

/** What follows the last line of a branch. */
type End = { to: 'question' } | { to: 'branch'; branch: Branch } | { to: 'end' };

/**
 * How the branches of a section are connected. 汇合 joins the answers to the last question that still has two open branches. With one open
 * branch only, that branch simply goes on.
 */
export function endsOf({ branches }: Section): Map<Branch, End> {
  const ends = new Map<Branch, End>(branches.map(branch => [branch, branch.question.length ? { to: 'question' } : { to: 'end' }]));
  /** The questions so far, each with its answers' branches. */
  const asked: { from: Branch; answers: Branch[] }[] = [];
  const openEnds = (branch: Branch): Branch[] => {
    if (branch.isDead) return [];
    const end = ends.get(branch)!;
    if (end.to === 'branch') return openEnds(end.branch);
    if (end.to === 'end') return [branch];
    return asked.find(({ from }) => from === branch)?.answers.flatMap(openEnds) ?? [];
  };
  for (const branch of branches) {
    if (branch.joins) {
      const fork = asked.findLast(({ answers }) => new Set(answers.flatMap(openEnds)).size > 1);
      for (const open of fork?.answers.flatMap(openEnds) ?? []) ends.set(open, { to: 'branch', branch });
    }
    asked.find(({ from }) => from.question.some(({ key }) => key === branch.key))?.answers.push(branch);
    if (branch.question.length) asked.push({ from: branch, answers: [] });
  }
  return ends;
}

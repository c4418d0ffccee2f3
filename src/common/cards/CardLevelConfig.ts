import type { CardLevelDTO } from '../../net/answers/card';

/** How the cards grow, as the server has it: a row for each level, ascending. */
export const CardLevelConfig = { card_up_grade_config: [] as readonly CardLevelDTO[] };

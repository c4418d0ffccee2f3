import type { Recipes } from '../pack/recipe';
import { toast } from './recipes/panels';

export default { 'tipDialog/tipBg.png': toast(340, 60) } satisfies Recipes;

/** What a story shows large, by its kind. */
export { keepsake as thing } from './keepsakes';
export { moment } from './moments';

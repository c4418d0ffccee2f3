/** The recipes for the large objects of the stories, by their kind. */
export { keepsake as thing } from './keepsakes/index';
export { moment } from './moments';

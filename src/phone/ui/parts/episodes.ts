import { everywhere, scene } from '../../../engine/view';
import { heading, paper, toolbar } from './app';

/** The view of the pages with all episodes of a hero. `message_more_list_help` marks the area that a tutorial highlights. */
export const episodes = {
  ...everywhere,
  children: [
    paper,
    toolbar,
    scene({ ...heading, name: 'title_name' }),
    scene({ type: 'Panel', name: 'panel_list', left: 20, right: 20, top: 203, bottom: 20 }),
    scene({ type: 'Box', name: 'message_more_list_help', width: 120, height: 120, x: 592, y: 234, visible: false }),
  ],
} as const;

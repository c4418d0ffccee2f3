import { View } from '../../engine/view';
import { EpisodesPage } from '../base/EpisodesPage';
import { episodes } from './parts/episodes';

export class message_moreUI extends View('ui.phone.message_moreUI', episodes, EpisodesPage) {}

import { View } from '../../engine/view';
import { EpisodesPage } from '../base/EpisodesPage';
import { episodes } from './parts/episodes';

export class phone_moreUI extends View('ui.phone.phone_moreUI', episodes, EpisodesPage) {}

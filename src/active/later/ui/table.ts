import { scene } from '../../../engine/view';
import { main } from '../../ui/playBox';

/** The heroine's desk below a device. Only the desk is enlarged on a wide stage, so the whole device is seen. */
export const table = scene({ ...main, children: [{ type: 'Image', name: 'img_bg', skin: 'bg/bg_chat_content.jpg', width: 1560, height: 720 }] });

/*
 * Test buttons that start a video through playVideo, each with its own type and name; the chime
 * passes one more argument.
 */
import { playVideo } from '../../../src/common/playVideo';
import { AdVideoType } from '../../../src/core/ids/AdVideoType';

export default {
  'Video: diamonds': () => playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond'),
  'Video: his chime': () => playVideo(AdVideoType.TOUCH_SPEED, 'showADByFreeTouch', 1),
};

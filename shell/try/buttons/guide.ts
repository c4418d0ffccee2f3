/*
 * Test buttons for the guide of the room and for the finger that points at something on the stage.
 */
import { GuideClick } from '../../../src/common/guide/GuideClick';
import { CommonParams } from '../../../src/core/CommonParams';
import { HelpID } from '../../../src/core/ids/HelpID';
import { stage } from '../../../src/engine/Stage';
import { Room } from '../guideScreens';

/** Shows the guide also to players who have finished it. */
function guide(): void {
  // Number() makes an id match that the list holds as a string. The id has to go before init.
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => Number(id) !== HelpID.hero_cloth);
  new Room().init();
}

export default { Guide: guide, 'Pointing finger': () => GuideClick.Instance.init(stage) };

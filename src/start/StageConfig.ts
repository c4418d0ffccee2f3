import { AskSpendGoodBox } from '../common/spending/AskSpendGoodBox';
import { Common_sift } from '../common/layer/Common_sift';
import { GameUtil } from '../core/GameUtil';
import { registerRuntimes } from '../engine/view';
import { ButtonScale } from '../phone/base/ButtonScale';
import { FullPicture } from '../phone/base/FullPicture';
import { ImageScale } from '../phone/base/ImageScale';
import { ToolbarM } from '../phone/component/ToolbarM';
import { PhotoView } from '../phone/PhotoView';
import { TipBox } from '../phone/TipBox';
import { PlotReward } from '../polt/new_plot/PlotReward';
import { BoxRunTime } from '../runTime/BoxRunTime';
import { ButtonRunTime } from '../runTime/ButtonRunTime';
import { CommonImage } from '../runTime/CommonImage';
import { ImageRunTime } from '../runTime/ImageRunTime';
import { ShowInterface } from '../runTime/ShowInterface';
import { SiftButton } from '../runTime/SiftButton';

/** Gives `engine` and `core` the classes and functions of the features, which they may not import. */
export const StageConfig = {
  /** Always shows the full statistics, like `?debug=true` in the address. */
  debug: false,

  /** Registers the control classes that scene trees name by path, and the box that asks before money is spent. */
  init(): void {
    registerRuntimes({
      'runTime/ButtonRunTime': ButtonRunTime,
      'runTime/BoxRunTime': BoxRunTime,
      'runTime/ImageRunTime': ImageRunTime,
      'runTime/CommonImage': CommonImage,
      'runTime/SiftButton': SiftButton,
      'runTime/ShowInterface': ShowInterface,
      'common/layer/Common_sift': Common_sift,
      'polt/new_plot/PlotReward': PlotReward,
      'phone/base/ButtonScale': ButtonScale,
      'phone/base/FullPicture': FullPicture,
      'phone/base/ImageScale': ImageScale,
      'phone/PhotoView': PhotoView,
      'phone/TipBox': TipBox,
      'phone/component/ToolbarM': ToolbarM,
    });
    GameUtil.askToBuy = (question, short, sure, sureLabel) =>
      AskSpendGoodBox.Instance.showSpendBoxEx(question, short, sure, undefined, sureLabel);
  },
};

import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import type { Label } from '../engine/Label';
import { tel_settingUI } from './ui/tel_settingUI';

/** The contacts of the phone: the four heroes. */
export class TelSettingUI extends tel_settingUI {
  static get Instance(): TelSettingUI {
    return (this.mInstance ??= new TelSettingUI());
  }
  private static mInstance?: TelSettingUI;

  protected override readonly wayBack = FormID.PHONE_PARTNER;
  private readonly tiles = [this.setting_lin, this.setting_lu, this.setting_gu, this.setting_qin];

  constructor() {
    super('TelSettingUI');
    for (const [i, tile] of this.tiles.entries()) tile.on('click', this, () => openForm(FormID.PHONE_PERSON_DETAIL, i + 1));
  }

  show(): void {
    this.enter();
    for (const [i, tile] of this.tiles.entries()) (tile.child('name') as Label).text = StringUtil.QueryPersonName(i + 1);
  }
}

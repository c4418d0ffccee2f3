import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { LanguageUtil } from '../core/tables/LanguageUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { soundKinds, SoundSettings } from '../core/sound/SoundSettings';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { UIUtil } from '../core/screens/UIUtil';
import { loader } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import { nativeClass } from '../net/AppConfig';
import { NetDao } from '../net/NetDao';
import { ServerCodeQuery } from '../net/ServerCodeQuery';
import { NewNameUI } from './NewNameUI';
import { setUI } from './ui/setUI';

interface HeadItem {
  headId: number;
  checked: boolean;
}

const headOf = (id: number): string => (id ? `set/role_head_big_${id}.png` : '');
/** The large picture of a portrait. Portrait 4 has none. */
const figureOf = (id: number): string => (id && id !== 4 ? `set/img_role_${id}.png` : '');

/** Width of a full volume bar. */
const BAR = 401;

const texts = {
  Set_lbl_xing: 'Set_lbl_xingming',
  lbl_image_setting: 'Image_setting',
  lbl_cat_nicheng: 'Set_lbl_cat_nicheng',
  lbl_system_setting: 'System_Settings',
  lbl_music: 'Set_lbl_music',
  lbl_sound: 'Set_lbl_sound',
  lbl_voice: 'Set_lbl_voice',
} as const;
const labels = { btn_contact: 'Contact_Customer_Service', btn_center: 'user_center', btn_logout: 'Logout' } as const;

const heard = {
  music: { setVolume: SoundManager.setMusicVolume, mute: SoundManager.setMusicMute },
  sound: { setVolume: SoundManager.setSoundVolume, mute: SoundManager.setSoundMute },
};

const wordArt = (lan: string): string => `res/ani/wordart/${lan}.atlas`;
/** Longest time in frames for which taps are blocked while a language loads. */
const LONGEST_WAIT = 3000;

/** The settings: portrait, names, volumes, language. Changes take effect at once; the portrait and the volumes are saved on closing. */
export class Set extends setUI {
  static get Instance(): Set {
    return (Set.mInstance ??= new Set());
  }
  private static mInstance?: Set;

  private heads: HeadItem[] = [];
  /** The portrait that the player has selected since the screen was opened. */
  private edit_dto: HeadItem | undefined = undefined;

  private readonly channels = {
    music: { slider: this.hs_music, bar: this.img_bar_music, off: this.btn_music },
    sound: { slider: this.hs_sound, bar: this.img_bar_sound, off: this.btn_sound },
    voice: { slider: this.hs_voice, bar: this.img_bar_voice, off: this.btn_voice },
  };

  constructor() {
    super('Set');
    this.list_head.renderHandler = ({ img_head, img_choose }, index) => {
      const { headId, checked } = this.heads[index]!;
      img_head.skin = headOf(headId);
      img_choose.visible = checked;
    };
    this.list_head.clickHandler = index => this.chooseHead(this.heads[index]!);
    this.sift_box.on('choose_event', this, this.showPanel);
    this.btn_change_name.on('click', this, this.changeName);
    this.btn_cat_change_name.on('click', this, this.changeCatName);
    this.btn_contact.on('click', this, this.contactHandle);
    this.btn_center.on('click', this, this.centerHandle);
    this.btn_logout.on('click', this, () => nativeClass('app')?.call('doLogout'));
    this.btn_music.on('click', this, this.switched, 'music');
    this.btn_sound.on('click', this, this.switched, 'sound');
    this.btn_zh_CN.on('click', this, this.changeLanClickHandle, 'ch_CN');
    this.btn_zh_HK.on('click', this, this.changeLanClickHandle, 'ch_HK');
  }

  /** `serviceRedDot`: the customer service has sent an answer. */
  init(serviceRedDot = false): void {
    const { firstName, lastName, petName, headId } = CommonParams.userInfo;
    const noName = StringUtil.UtilText('set_name_no');
    this.text_name.text = lastName ? firstName + lastName : noName;
    this.text_cat_name.text = petName || noName;
    this.edit_dto = undefined;
    this.heads = [1, 2, 3, 4].map(id => ({ headId: id, checked: id === headId }));
    this.list_head.array = this.heads;
    this.showHead(headId);
    this.showSounds();
    this.translation();
    this.sift_box.init([{ info: 'set_people_set', isChoose: true }, { info: 'set_cat_set' }]);
    this.showPanel(0);
    UIUtil.showRedPoint(this.btn_contact, serviceRedDot);
    this.enter();
  }

  override exitForm(): void {
    FormEffect.closePopUpWindowEx(this.main, () => {
      if (this.edit_dto) this.saveHead(this.edit_dto.headId);
      this.removeSelf();
    });
  }

  /** Listens to the sliders only while the screen is open, because `showSounds` moves them before. */
  protected override addEvent(): void {
    super.addEvent();
    this.hs_music.on('change', this, this.volumeChanged, 'music');
    this.hs_sound.on('change', this, this.volumeChanged, 'sound');
    this.hs_voice.on('change', this, this.drawBars);
  }

  protected override removeEvent(): void {
    super.removeEvent();
    for (const { slider } of Object.values(this.channels)) slider.offAll('change');
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.translation();
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    for (const kind of soundKinds) {
      const { slider, off } = this.channels[kind];
      SoundSettings.store(kind, { isOn: !off.selected, volume: slider.value });
    }
  }

  private translation(): void {
    const { mentalLevel, userId } = CommonParams.userInfo;
    for (const [label, key] of Object.entries(texts)) this[label as keyof typeof texts].text = StringUtil.UtilText(key);
    for (const [button, key] of Object.entries(labels)) this[button as keyof typeof labels].label = StringUtil.UtilText(key);
    this.lbl_lv.text = StringUtil.UtilText('level_text') + mentalLevel;
    this.progress_lv.value = mentalLevel / 100;
    this.lbl_id.text = `ID:${userId}`;
    this.sift_box.list_sift.refresh();
  }

  private showPanel(index: number): void {
    this.box_people.visible = index === 0;
    this.box_cat.visible = index === 1;
  }

  // Portrait and names

  private chooseHead(chosen: HeadItem): void {
    for (const head of this.heads) head.checked = head === chosen;
    this.edit_dto = chosen;
    this.list_head.refresh();
    this.showHead(chosen.headId);
  }

  private showHead(id: number): void {
    this.img_role_head.skin = headOf(id);
    this.img_drama_nvzhu.skin = figureOf(id);
  }

  private saveHead(headId: number): void {
    NetDao.editHeadId(
      { headId },
      {
        success: isSaved => {
          if (!isSaved) return;
          CommonParams.userInfo.headId = headId;
          mainRoom()?.nvzhuHeadChange();
        },
      },
    );
  }

  private changeName(): void {
    NewNameUI.Instance.showNameBox(StringUtil.UtilText('nick_name'), () => this.showNames(), 'nick');
  }

  private changeCatName(): void {
    if (!CommonParams.userInfo.petName) return TipDialog.showTipDialogEx('tongguan_1_6');
    NewNameUI.Instance.showNameBox(StringUtil.UtilText('cat_name'), () => this.showNames(), 'pet');
  }

  private showNames(): void {
    const { firstName, lastName, petName } = CommonParams.userInfo;
    this.text_name.text = firstName + lastName;
    this.text_cat_name.text = petName;
  }

  // Volumes

  private showSounds(): void {
    for (const kind of soundKinds) {
      const { slider, off } = this.channels[kind];
      const { isOn, volume } = SoundSettings.read(kind);
      off.selected = !isOn;
      slider.max = SoundSettings.most(kind);
      slider.value = volume;
    }
    this.drawBars();
  }

  private drawBars(): void {
    for (const { slider, bar } of Object.values(this.channels)) bar.width = (BAR * slider.value) / slider.max;
  }

  /** Applies a new volume of music or sounds at once. The volume of the voices is applied when the screen closes. */
  private volumeChanged(kind: 'music' | 'sound'): void {
    this.drawBars();
    const { slider, off } = this.channels[kind];
    if (off.selected) return;
    SoundSettings.apply(kind, { isOn: true, volume: slider.value });
    heard[kind].setVolume(slider.value / 100);
  }

  private switched(kind: 'music' | 'sound'): void {
    const { slider, off } = this.channels[kind];
    if (!off.selected) return this.volumeChanged(kind);
    SoundSettings.apply(kind, { isOn: false, volume: slider.value });
    heard[kind].mute();
  }

  // Language

  /** Changes the language when all of its files are loaded. */
  private changeLanClickHandle(id: string): void {
    if (id === LanguageUtil.getLan()) return;
    const mask = UIUtil.addStageMouseMask(LONGEST_WAIT);
    const news = [StringUtil.getUrl(id), ServerCodeQuery.getUrl(id), wordArt(id)];
    const done = () => {
      mask.removeSelf();
      if (news.every(path => loader.getRes(path))) return this.speak(id);
      for (const path of news) loader.clearRes(path);
      TipDialog.showTipDialogEx('net_stable_no');
    };
    loader.load(news, { done });
  }

  private speak(id: string): void {
    loader.clearTextureRes(wordArt(LanguageUtil.getLan()));
    LanguageUtil.setLan(id);
    StringUtil.changeLan();
    ServerCodeQuery.changeLan();
    EventManager.SendEvent(EventName.CHANGE_LAN, [id]);
  }

  // Functions of the phone app

  private contactHandle(): void {
    if (!nativeBridge.present) return;
    const { mentalLevel, firstName, lastName, userId } = CommonParams.userInfo;
    nativeClass('app')?.call('beforeEnterGame', `${mentalLevel}`, firstName + lastName, `${userId}`);
    NetDao.cleanServiceRedDot();
    UIUtil.showRedPoint(this.btn_contact, false);
    EventManager.updateRedState(FormID.SET, false);
  }

  private centerHandle(): void {
    if (!nativeBridge.present) return;
    if (nativeBridge.platform === 'other') EventManager.SendEvent(EventName.LOGOT_OUT_GAME);
    else nativeClass('app')?.call('doUserCenter', `${CommonParams.userInfo.userId}`);
  }
}

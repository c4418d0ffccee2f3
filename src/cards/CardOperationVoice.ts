import { lengthOf, readCaptions, reportDataError } from '../common/captions';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { LanguageUtil } from '../core/tables/LanguageUtil';
import { undisturbed } from '../core/undisturbed';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Channel } from '../engine/Channel';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import type { UserCardDTO } from '../net/answers/card';
import { Captions } from './Captions';
import { cardOperation_voiceUI } from './ui/cardOperation_voiceUI';

type Speaker = Pick<UserCardDTO, 'cardId' | 'personId'>;

const ATLAS = 'res/ani/chuyouNew/heroFoster/cardOperation/card_voice.atlas';
/** Height of the progress bar, empty and full. */
const [EMPTY, FULL] = [1, 244];
const frames = Array.from({ length: 50 }, (_, i) => `res/anim/card_dream/yuyinka/yuyinka_${2 + 3 * i}.png`);

const captionsOf = ({ cardId }: Speaker, number: number): string =>
  `res/json/${LanguageUtil.getLan()}/voice/card_voice/card_${cardId}_${number}.json`;
/** Key of the recording in the sound table. */
const voiceOf = ({ cardId }: Speaker, number: number): string => `card_voice_${cardId}_${number}`;

/** Plays a voice card with captions. The player can only listen or leave. */
export class CardOperationVoice extends cardOperation_voiceUI {
  static get Instance(): CardOperationVoice {
    return (this.mInstance ??= new CardOperationVoice());
  }
  private static mInstance?: CardOperationVoice;

  private readonly captions = new Captions(this.box_lyrics);
  private voice: Channel | undefined = undefined;
  private secondsLeft = 0;

  constructor() {
    super('CardOperationVoice');
    undisturbed(this);
  }

  /** The files that must be loaded before the voice starts. The captions don't wait for the recording, so it is one of these files. */
  filesFor(card: Speaker, number: number): readonly (string | FileItem)[] {
    return [
      { url: captionsOf(card, number), type: 'json' },
      { url: SoundManager.querySoundUrl(voiceOf(card, number)), type: 'sound' },
      ...this.files,
      ATLAS,
      ImageQuery.QuerySBigCardImg(card.cardId),
      ...frames.map(url => ({ url, anim: true })),
    ];
  }

  init(card: Speaker, number: number): void {
    this.enter();
    this.img_card.skin = ImageQuery.QuerySBigCardImg(card.cardId);
    this.img_play_bg.skin = `chuyouNew/heroFoster/cardOperation/card_voice/play_${card.personId}.png`;
    this.initLyrices(captionsOf(card, number));
    clock.frameOnce(10, this, this.playAnimation);
    this.playVoice(voiceOf(card, number));
    EventManager.InitForm(FormID.CARDOPERATIONVOICE);
  }

  protected override btnBackHandle(): void {
    SoundManager.playCommonClick(); // played here, since taps make no sound during a recording
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.captions.clear();
    Tween.clearAll(this.img_pro);
    this.img_pro.height = EMPTY;
    this.lbl_time.text = '00:00';
    this.img_card.skin = '';
    this.anim_music.clear();
    this.voice?.stop();
    this.voice = undefined;
    SoundManager.stopPlace('haoganSound');
    SoundManager.playHaoganMusic();
    EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  }

  private playAnimation(): void {
    this.anim_music.interval = 70;
    this.anim_music.loadImages(frames).play();
  }

  private playVoice(id: string): void {
    this.voice = SoundManager.playMusic(id, { volume: 1, loops: 1, passing: true });
    if (this.voice) this.voice.volume = SoundManager.getVoiceVolume();
    else reportDataError(`当前配音格式错误,id= ${id}`);
  }

  /** Starts captions, progress bar and remaining time. All three also run when the voice can't be heard. */
  private initLyrices(path: string): void {
    const captions = readCaptions(path);
    if (!captions) return;
    const total = lengthOf(captions);
    this.captions.show(captions);
    Tween.to(this.img_pro, { height: FULL }, total, { replace: true });
    this.secondsLeft = total / 1000;
    clock.loop(1000, this, this.countDown);
  }

  private countDown(): void {
    this.lbl_time.text = TimeUtil.GetTimeStr(this.secondsLeft).slice(-5);
    if (this.secondsLeft <= 0) clock.clear(this, this.countDown);
    this.secondsLeft--;
  }
}

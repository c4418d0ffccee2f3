import { VoicePlayer } from '../../core/sound/VoicePlayer';
import { sound } from '../../engine/Sound';
import { View } from '../../engine/view';
import type { PhoneMessageDTO } from '../../net/answers/accompany';
import { avatarOf } from '../avatarOf';
import { BESIDE_FACE, face } from '../ui/parts/messageParts';
import { MESSAGE_FILES } from './PannelItemPic';

/** `time` is the duration in seconds. */
export interface Recording {
  file: string;
  time: number;
}

const waves = [1, 2, 3].map(loud => `phone/voice/voice_${loud}.png`);

/** Path of a recording. Recordings are stored as wav, whatever ending the message names. */
const clipOf = (file: string): string => MESSAGE_FILES + (file.includes('wav') ? file : `${file.split('.')[0]}.wav`);

/** A voice message of a hero. A tap plays the message from its start. */
export class PannelItemVoice extends View('ui.phone.component.pannel_item_voiceUI', {
  width: 720,
  height: 80,
  children: [
    face('left'),
    {
      type: 'Image',
      name: 'img_voice_container',
      skin: 'phone/left_item_bg.png',
      sizeGrid: '40,40,40,60',
      x: BESIDE_FACE,
      width: 229,
      height: 84,
      children: [
        { type: 'Image', name: 'anim_place', skin: waves[2]!, x: 44, y: 20 },
        { type: 'FrameAnimation', name: 'ani_voice', interval: 300, x: 44, y: 20, visible: false },
        { type: 'Label', name: 'txt_voice_time', fontSize: 24, color: '#8481ad', right: 24, y: 26 },
      ],
    },
  ],
}) {
  constructor(
    private readonly recording: Recording,
    message: PhoneMessageDTO,
  ) {
    super();
    this.img_avatar.skin = avatarOf(message);
    this.txt_voice_time.text = `${recording.time}"`;
    this.img_voice_container.on('click', this, this.play);
    this.ani_voice.loadImages(waves);
    // stops the waves when another voice has ended this one
    this.ani_voice.on('complete', this, () => this.showWaves(VoicePlayer.isPlaying(this)));
    this.on('undisplay', this, this.showWaves, false);
  }

  private play(): void {
    if (sound.muted) return;
    const { file, time } = this.recording;
    this.showWaves(true);
    VoicePlayer.play(clipOf(file), { owner: this, reading: time * 1000, done: () => this.showWaves(false) });
  }

  private showWaves(moving: boolean): void {
    this.anim_place.visible = !moving;
    this.ani_voice.visible = moving;
    if (moving) this.ani_voice.play();
    else this.ani_voice.stop();
  }
}

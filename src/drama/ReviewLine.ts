import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { Image } from '../engine/Image';
import { Label } from '../engine/Label';
import { Box } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** A line for the log, with all names filled in. */
export interface ReviewItem {
  dialog: string;
  /** The speaker; missing for the narrator. */
  roleID?: string;
  /** The voice, and the drama that it belongs to. */
  voiceId?: string;
  dramaId?: string;
}

const WIDTH = 952;
const GAP = 20;
/** Touch area of the small speaker button. */
const FINGER = [-40, -20, 152, 82] as const;
const letters = { font: 'sy', fontSize: 24, leading: 10 } as const;

/** A line in the log: the speaker, a button that replays the voice, and the text. */
export class ReviewLine extends Box {
  private waves: readonly [small: Image, big: Image] | undefined = undefined;

  constructor({ dialog, roleID, voiceId }: ReviewItem, replay: (line: ReviewLine) => void) {
    super();
    const name = Object.assign(new Label(), { ...letters, text: roleID || StringUtil.UtilText('pangbai'), color: '#e0c69a', x: 17 });
    const line = Object.assign(new Label(), { ...letters, text: dialog, x: 18, y: 35, width: WIDTH, wordWrap: true });
    if (voiceId) this.addSpeaker(name.x + name.width + 8).on('click', this, replay, this);
    this.addChild(name);
    this.addChild(line);
    this.size(WIDTH, line.y + line.height + GAP);
  }

  private addSpeaker(x: number): Image {
    const add = (skin: string, at: number) => this.addChild(Object.assign(new Image(`commonUI/${skin}.png`), { x: at, y: -3 }));
    const button = Object.assign(add('review_play', x), { hitArea: FINGER });
    const speaker = add('img_speaker', x - 2);
    const small = add('speaker_small', speaker.x + speaker.width + 1);
    this.waves = [small, add('speaker_big', small.x + small.width + 1)];
    return button;
  }

  /** Animates the sound waves of the speaker button. */
  speak(): void {
    const [small, big] = this.waves!;
    for (const wave of [small, big]) Tween.to<Image>(wave, { alpha: 0 }, 300, { replace: true });
    Tween.to<Image>(small, { alpha: 1 }, 300, { delay: 300 });
    Tween.to<Image>(big, { alpha: 1 }, 300, { delay: 1000 });
    clock.once(1800, this, this.speak);
  }

  rest(): void {
    clock.clear(this, this.speak);
    for (const wave of this.waves ?? []) {
      Tween.clearAll(wave);
      wave.alpha = 1;
    }
  }
}

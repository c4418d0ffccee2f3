import { Button } from '../engine/Button';
import { Label } from '../engine/Label';

/** A tab button whose label moves up and turns bold while the button is pressed or selected. A `Label` as the first child does the same. */
export class SiftButton extends Button {
  constructor() {
    super();
    this.labelColors = '#fff,#fff';
    this.lift(false);
    for (const type of ['down', 'over']) this.on(type, this, this.touched, true);
    for (const type of ['up', 'out']) this.on(type, this, this.touched, false);
    this.on('change', this, this.selectionChanged);
  }

  private touched(pressed: boolean): void {
    if (!this.selected) this.lift(pressed);
  }

  private selectionChanged(): void {
    this.lift(this.selected);
  }

  private lift(high: boolean): void {
    const padding = high ? '-18' : '2';
    this.labelBold = high;
    this.labelPadding = padding;
    const first = this.childAt(0);
    if (first instanceof Label) Object.assign(first, { bold: high, padding });
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/SiftButton': SiftButton;
  }
}

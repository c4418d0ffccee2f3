import { Button } from '../engine/Button';

/** A tab button whose label moves up and turns bold while it is pressed or selected. */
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
    this.labelBold = high;
    this.labelPadding = high ? '-18' : '2';
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/SiftButton': SiftButton;
  }
}

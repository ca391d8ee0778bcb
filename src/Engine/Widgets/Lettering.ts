import type { Pen } from '../Draw/Pen';
import { Color } from '../Math/Color';
import { withSettings } from '../Scene/withSettings';
import { drawLettering } from '../Text/drawLettering';
import type { TextBox } from '../Text/drawText';
import type { TextLayout } from '../Text/TextLayout';
import { Label } from './Label';

/** A label for great moments: letters of metal with a rim, which throw a shadow. */
export class Lettering extends withSettings(Label, {
  /** The metal's colours, from the upper edge down. */
  shine: Color.WHITE,
  light: Color.WHITE,
  base: Color.WHITE,
  dark: Color.WHITE,
  rim: Color.BLACK,
  shadow: Color.BLACK,
  /** How far the letters lean: sideways for each step upwards. */
  slant: 0,
}) {
  static override readonly type = 'Lettering';
  static override readonly fields = {
    ...Label.fields,
    shine: 'color',
    light: 'color',
    base: 'color',
    dark: 'color',
    rim: 'color',
    shadow: 'color',
    slant: 'value',
  } as const;

  protected override drawLaid(pen: Pen, layout: TextLayout, box: TextBox): void {
    const { shine, light, base, dark, rim, shadow, slant } = this;
    drawLettering(pen, layout, box, { metal: [shine, light, base, dark], rim, shadow, slant });
  }
}

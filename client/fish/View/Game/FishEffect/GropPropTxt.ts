/*
 * Joins coloured and sized pieces of text into one rich text.
 */
import { Component, escapeRich, isValid, type RichText } from '#engine';
import { toColor } from '#main/Util/LabelUtil';
import type { KKRICHTXTINFO } from '../../../Core/AppDef.ts';

type Color = KKRICHTXTINFO['color'];
/**
 * Padding keeps leading zeros: 0x00ff00 would otherwise become `#ff00`.
 */
const hex = (color: Color): string => `#${toColor(color).toString(16).padStart(6, '0')}`;

/** The names of the props that a fish has dropped. */
export class GropPropTxt extends Component {
  label!: RichText;

  refresh(entries: KKRICHTXTINFO[]): void {
    if (!isValid(this.label)) return;
    // The text is escaped, so that characters in it aren't read as tags.
    this.label.text = entries
      .map(({ text, color, fontSize }) => `<color=${hex(color)}><size=${fontSize}>${escapeRich(text)}</size></color>`)
      .join('');
  }
}

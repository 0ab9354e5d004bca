/*
 * Builds a one-line prompt whose background can change its width with the text.
 */
import { Component, Sprite } from '#engine';
import { Light } from '#kit';
import { PromptTextBar } from '#main/Common/PromptTextBar';

/** Width of the faded end on each side of the text. */
const FADE = 90;

/**
 * Keeps the sprite wider than the node it belongs to. A node width of 429 gives 429 + 2 * 90 =
 * 609, so the faded ends lie outside the area behind the text.
 */
class Band extends Component {
  band!: Sprite;
  onReshaped(): void {
    this.band.node.setSize(this.node.width + 2 * FADE, this.node.height);
  }
}

export default () => {
  const bar = new PromptTextBar();
  const back = new Band();
  return (
    <node name="prefab_prompt_text_bar" components={[bar]}>
      <node name="bg" width={429} height={55} components={[back]} ref={n => (bar.bgNode = n)}>
        <Sprite frame="kit/prompt" width={429 + 2 * FADE} height={55} borders={[120, 0, 120, 0]} ref={s => (back.band = s)} />
      </node>
      <Light name="text" text="" size={23} ref={l => (bar.text = l)} />
    </node>
  );
};

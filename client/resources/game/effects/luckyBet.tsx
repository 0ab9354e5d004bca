/*
 * Shows the text and icon of a lucky bet on a burst of light, and leaves an empty container below
 * them for the component to fill.
 */
import { Sprite } from '#engine';
import { FishFatal } from '#fish/View/Game/Binggo/FishFatal';
import { Caption, Icon } from '#kit';

/** The result of a lucky bet. */
export const LuckyBet = ({ name, text, icon }: { name: string; text: string; icon: string }) => {
  // Created before the markup, so that the ref can store the container in it.
  const panel = new FishFatal();
  return (
    <node name={name} components={[panel]}>
      <Sprite frame="kit/burst" blend="screen" scale={0.55} />
      <Sprite frame="kit/prompt" width={330} height={46} y={34} />
      <Icon frame={icon} size={38} x={-104} y={35} />
      <Caption text={text} x={16} y={34} />
      <node name="container" y={-16} ref={n => (panel.container = n)} />
    </node>
  );
};

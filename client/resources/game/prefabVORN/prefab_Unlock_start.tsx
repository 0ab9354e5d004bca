/*
 * Covers the screen with a shade, rays and a band, on which the picture and then the name of an
 * unlocked feature pop up. FishFuncUnlock receives both sprites and handles the button.
 */
import { Align, curve, ease, type Node, Sprite, scaleTo, sequence, wait } from '#engine';
import { FishFuncUnlock } from '#fish/Common/FishFuncUnlock';
import { Icon, Shade, turning, YellowButton } from '#kit';

/** Makes a node grow from zero after a delay. */
function pop(node: Node, seconds: number): void {
  // Zero is set at once, not as part of the sequence, or the node would show at full size during
  // the wait.
  node.scale = 0;
  // With backOut the node grows a little past 1 and then settles. The picture is done at 0.1 + 0.3
  // = 0.4 seconds, the name at 0.35 + 0.3 = 0.65.
  node.run(sequence(wait(seconds), ease(curve.backOut, scaleTo(0.3, 1))));
}

export default () => {
  const dlg = new FishFuncUnlock();
  // The name sits in a node of scale 1.5, because pop always ends at scale 1 and would overwrite a
  // scale on the sprite itself.
  return (
    <Align fill name="prefab_Unlock_start" components={[dlg]}>
      <Shade opacity={170} />
      <Sprite frame="kit/burst" y={60} scale={1.5} blend="screen" ref={turning(18)} />
      <Sprite frame="kit/glow_gold" y={60} scale={2.2} blend="screen" />
      <Sprite frame="kit/award_band" y={-70} width={1280} />
      <Icon name="flagIcon" size={190} y={92} ref={s => pop((dlg.flagIcon = s).node, 0.1)} />
      <node y={-70} scale={1.5}>
        <Sprite name="nameIcon" ref={s => pop((dlg.nameIcon = s).node, 0.35)} />
      </node>
      <YellowButton name="close" text="知道啦" y={-200} width={190} height={60} onClick={dlg.onCloseUnlock} />
    </Align>
  );
};

/*
 * Builds a tip bubble with a pointing triangle; the tip component fills its content node and gets
 * the box and triangle.
 */
import { Align, Layout, Sprite } from '#engine';
import { ActivityTip } from '#fish/Common/Awards/ActivityTip';

export default () => {
  const tip = new ActivityTip();
  // Set before the component is attached, so it applies from the start.
  tip.needEnterAnim = false;
  // The gap of -8 overlaps the triangle with the bubble, so no seam shows between them.
  return (
    <Align fill name="prefab_activity_tip" anchorX={0} anchorY={0} components={[tip]}>
      <Layout flow="down" gap={-8} width={324} height={154} ref={box => (tip.container = box.node)}>
        <Sprite frame="kit/tip" width={324} height={132}>
          <node name="content" ref={n => (tip.content = n)} />
        </Sprite>
        <Sprite name="triangle" frame="kit/tip_arrow" ref={s => (tip.triangleNode = s.node)} />
      </Layout>
    </Align>
  );
};

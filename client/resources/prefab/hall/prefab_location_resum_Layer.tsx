/*
 * Builds the full-screen notice shown while reconnecting, with a swaying helm, a text and three
 * dots.
 */
import { Align, type Label, Layout, Sprite } from '#engine';
import { LocationResumLayer } from '#fish/View/Hall/LocationResumLayer';
import { Icon, Light, Shade } from '#kit';
import { sway } from '#main/Common/Float';

export default () => {
  const layer = new LocationResumLayer();
  // Each dot goes into layer.actPoint under its own index, so the array runs from left to right
  // and the view can animate the dots in order.
  return (
    <Align fill name="prefab_location_resum_Layer" components={[layer]}>
      <Shade opacity={153} />
      <Sprite frame="kit/prompt" width={760} height={64} />
      <Icon frame="icon/helm" size={64} x={-190} components={[sway({ turn: 14, period: 2.4 })]} />
      <Light name="tipTxt" text="努力恢复重连中" size={28} x={-140} align="left" ref={l => (layer.tipTxt = l)} />
      <Layout name="points" gap={8} anchorX={0} x={66}>
        {[0, 1, 2].map(i => (
          <Light text="." size={40} y={6} ref={(l: Label) => (layer.actPoint[i] = l)} />
        ))}
      </Layout>
    </Align>
  );
};

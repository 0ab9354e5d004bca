/*
 * Builds the layer shown while the network connection is being restored, with a helm picture and a
 * countdown label. The component is on the root and only the container is inactive, so the layer
 * can be hidden while its component stays active.
 */
import { Align, Sprite } from '#engine';
import { ReconnectLayer } from '#fish/Common/ReconnectLayer';
import { Body, Heading, Panel, Shade } from '#kit';

export default () => {
  const layer = new ReconnectLayer();
  return (
    <Align fill name="prefab_reconnect_layer" components={[layer]}>
      <node name="container" active={false} ref={node => (layer.container = node)}>
        <Shade opacity={153} />
        <Panel size={[446, 222]} well={{ top: 24 }}>
          <Sprite name="load" frame="icon/helm" width={72} height={72} x={-126} ref={s => (layer.pLoad = s.node)} />
          <Body text="正在重新连接网络...." size={23} x={64} y={20} />
          <Heading name="time" text="10秒" size={30} x={64} y={-22} ref={label => (layer.time = label)} />
        </Panel>
      </node>
    </Align>
  );
};

import { Align, Sprite } from '#engine';
import { WaitingLayer } from '#main/Common/WaitingLayer';

export default () => {
  const layer = new WaitingLayer();
  return (
    <Align fill name="prefab_waitingLayer" components={[layer]}>
      <Align fill name="main" ref={a => (layer.mainNode = a.node)} />
      <Sprite name="load" frame="icon/helm" width={84} height={84} ref={s => (layer.loadSpriteNode = s.node)} />
    </Align>
  );
};

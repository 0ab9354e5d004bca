import { Align, Component, fadeIn, Sprite, sequence, wait } from '#engine';
import { WaitingLayer } from '#main/Common/WaitingLayer';

/** The dark background of the waiting symbol. It appears late, so that quick responses don't cause a dark flash. */
class Ground extends Component {
  override onEnable(): void {
    this.node.stopAll();
    this.node.opacity = 0;
    this.node.run(sequence(wait(0.3), fadeIn(0.3)));
  }
}

export default () => {
  const layer = new WaitingLayer();
  return (
    <Align fill name="prefab_waitingLayer" components={[layer]}>
      <Align fill name="main" ref={a => (layer.mainNode = a.node)} />
      <node name="load" ref={n => (layer.loadSpriteNode = n)}>
        <node components={[new Ground()]}>
          {[460, 340, 260].map(size => (
            <Sprite frame="kit/glow_white" width={size} height={size} color={0x04143a} />
          ))}
        </node>
        <Sprite frame="icon/helm" width={84} height={84} />
      </node>
    </Align>
  );
};

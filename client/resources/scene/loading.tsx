/*
 * Builds the loading scene: an underwater view with reefs, swimming animals and bubbles, and a
 * progress bar in front. The scenery runs by itself through drift, sway and a single sinking
 * motion at the start. The LoadingScene component only gets references to the bar's parts and the
 * percent label, through which it can show progress.
 */
import { curve, ease, Mask, moveTo, type Node, type NodeProps, Sprite, view, Wave } from '#engine';
import { LoadingScene } from '#fish/LoadingScene';
import { Hud } from '#kit';
import { Avatar } from '#main/Common/Avatar';
import { drift, sway } from '#main/Common/Float';
import { ScaleFitComponent } from '#main/Common/ScaleFitComponent';
import { BaseMediator } from '#main/Mediators/BaseMediator';

/**
 * Windows narrower than 1280 keep the full 1280, so the scenery is cropped and not squeezed.
 */
const WIDTH = Math.max(view.width, 1280);

/** Moves a layer up, as if the player sank into the sea. Near layers move faster. */
const sink = (from: number) => (node: Node) => {
  // Lowers the layer first, so that the move ends exactly where the layout put it. The far reef,
  // with depth 50, goes from -410 back to -360. This needs y to be set before the ref runs.
  node.y -= from;
  node.run(ease(curve.sineOut, moveTo(2.6, node.x, node.y + from)));
};

/**
 * A larger depth means a longer way in the same 2.6 seconds, which makes the reef look nearer.
 */
const Reef = ({ name, height, depth }: { name: string; height: number; depth: number }) => (
  <Sprite
    frame={`room/reef/${name}`}
    anchorY={0}
    y={-360}
    width={WIDTH}
    height={height}
    ref={(s: Sprite) => sink(depth)(s.node)}
  />
);

interface SwimmerProps extends NodeProps {
  id: number;
  /** Units per second. Negative values mean to the left. */
  speed: number;
  /**
   * Offset within the cycle, used for both the drift and the sway. Swimmers with equal speed and
   * close phases stay together, as the three with id 119 do at 0.66, 0.69 and 0.71.
   */
  phase: number;
  rate?: number;
}

/** An animal that swims through the window again and again. */
const Swimmer = ({ id, speed, phase, rate = 1.2, scale = 1, ...props }: SwimmerProps) => {
  // Adds 350 units on either side, so the animal turns back to its start out of sight. With width
  // 1280 and speed 70, it starts at -990, and with a negative speed at 990, mirrored. Drift and
  // sway sit on separate nodes, so neither overwrites the other's position.
  const way = view.width + 700;
  return (
    <node {...props} x={(-Math.sign(speed) * way) / 2} components={[drift({ speed, span: way, phase })]}>
      <node components={[sway({ dy: 8, turn: 2, period: 3.4, phase })]}>
        <Wave frame={`fish/${id}`} rate={rate} scale={scale} scaleX={speed < 0 ? -scale : scale} />
      </node>
    </node>
  );
};

/**
 * Spreads the bubbles by arithmetic, so the picture is the same each time. The first ones stand at
 * -620, -223 and 174. As 5 and 18 have no common factor, the 18 phases all differ.
 */
const Bubbles = () => (
  <node name="bubbles">
    {Array.from({ length: 18 }, (_, i) => (
      <Sprite
        frame="kit/bubble"
        x={-620 + ((i * 397) % 1240)}
        y={-380}
        scale={0.1 + (i % 5) * 0.07}
        opacity={170}
        components={[drift({ vertical: true, speed: 90 + (i % 4) * 35, span: 780, phase: ((i * 5) % 18) / 18 })]}
      />
    ))}
  </node>
);

/** Width and height of the loading bar without its rim. */
const [LENGTH, THICK] = [694, 24];

/**
 * The mask is anchored at the left end and starts with width 0, so widening it uncovers the fill
 * from left to right. The fill is shifted by half the length to stay centred on the bar. The head
 * starts at the same left end but outside the mask, so it is not clipped.
 */
const Bar = ({ loading }: { loading: LoadingScene }) => {
  const avatar = new Avatar();
  loading.avatar = avatar;
  return (
    <node name="process" width={LENGTH} height={THICK} ref={n => (loading.process = n)}>
      <Sprite frame="opening/bar" />
      <Mask x={-LENGTH / 2} anchorX={0} width={0} height={THICK} ref={m => (loading.fill = m.node)}>
        <Sprite frame="opening/bar_fill" x={LENGTH / 2} />
        <Sprite frame="loading/wave_up" x={600} width={1200} ref={s => (loading.proceUp = s.node)} />
        <Sprite frame="loading/wave_down" x={600} width={1200} ref={s => (loading.proceDown = s.node)} />
      </Mask>
      <node name="head" x={-LENGTH / 2} ref={n => (loading.headNode = n)}>
        <node y={10} components={[sway({ dy: 3, turn: 6, period: 3 })]}>
          <Sprite frame="kit/ring_sky" width={88} height={88} />
          <Mask shape="ellipse" width={62} height={62}>
            <Sprite width={62} height={62} components={[avatar]} ref={s => (avatar.sprite = s)} />
          </Mask>
        </node>
      </node>
    </node>
  );
};

export default () => {
  const loading = new LoadingScene();
  const host = new BaseMediator();
  const fit = new ScaleFitComponent();
  return (
    <node name="loading" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[loading, host, fit]}>
      <node name="stage" x={view.width / 2} y={view.height / 2}>
        <Sprite frame="room/reef/water" width={WIDTH} height={720} />
        <Sprite
          frame="kit/burst_white"
          y={400}
          scale={2.6}
          opacity={34}
          blend="add"
          components={[sway({ turn: 4, period: 12 })]}
        />
        <Reef name="far" height={420} depth={50} />
        <Swimmer id={127} y={150} speed={70} phase={0.2} />
        <Swimmer id={119} y={196} speed={52} phase={0.66} />
        <Swimmer id={119} y={170} speed={52} phase={0.69} />
        <Swimmer id={119} y={214} speed={52} phase={0.71} />
        <Reef name="middle" height={260} depth={110} />
        <Swimmer id={216} y={30} speed={130} phase={0.42} rate={0.6} scale={1.25} name="shark" />
        <Swimmer id={129} y={-70} speed={-60} phase={0.3} />
        <Reef name="near" height={340} depth={190} />
        <Bubbles />
        <Sprite frame="kit/fade_down" y={-250} width={WIDTH} height={220} opacity={150} />
        <node name="bar" y={-240} ref={n => fit.fitNodes.push(n)}>
          <Bar loading={loading} />
          <Hud name="percent" text="加载0%" y={-62} size={26} ref={l => (loading.percent = l)} />
        </node>
      </node>
      <node name="dialogs" ref={n => (host.dialogLayer = n)} anchorX={0} anchorY={0} width={view.width} height={view.height} />
    </node>
  );
};

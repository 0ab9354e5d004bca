/*
 * Builds the start scene, which shows the title picture, the loading bar and the choice after an
 * update. StartScene and HotUpdateView share one progress bar, one percent display and one text
 * label, so whichever writes last determines what is seen. The picture is layered from the sky to
 * the sea floor, with rows of waves between the animals. Refs fill in the components' fields while
 * the tree is built, and button handlers lead back to the same instances.
 */
import {
  Button,
  Digits,
  fadeTo,
  forever,
  Mask,
  type Motion,
  type Node,
  type NodeProps,
  Sprite,
  sequence,
  view,
  Wave,
} from '#engine';
import { Caption, GreenButton, Hud, Light, Plaque, turning, YellowButton } from '#kit';
import { CustomProgressBar } from '#main/Common/CustomProgressBar';
import { drift, sway } from '#main/Common/Float';
import { ScaleFitComponent } from '#main/Common/ScaleFitComponent';
import { AppVersion } from '#main/Core/AppVersion';
import { HotUpdate } from '#main/HotUpdate/HotUpdate';
import { HotUpdateView } from '#main/HotUpdate/HotUpdateView';
import { BaseMediator } from '#main/Mediators/BaseMediator';
import { LoginMediator } from '#main/Mediators/LoginMediator';
import { StartScene } from '#main/StartScene';
import LoadError from '../start/prefabVORN/prefab_load_error.tsx';

/** Scales a horizontal position with the width of the window. */
const spread = (x: number): number => x * Math.min(Math.max(view.width / 1280, 0.75), 1.25);

/** A row of waves that moves endlessly. */
const Water = ({
  n,
  y,
  tile,
  height,
  speed,
  phase = 0,
}: {
  /**
   * Selects the wave frame and also ends the node's name, as in "water3".
   */
  n: number;
  y: number;
  /**
   * Distance between two sprites and also the span of the drift. After one tile the row looks as
   * it did at the start, so the jump back is invisible. The sprites get no width here, so this
   * must match the width of the frame. Two spare tiles cover the shift: at width 1280 and tile 600
   * there are 3 + 2 = 5.
   */
  tile: number;
  /**
   * Measured downwards from y, because the sprites are anchored at their top edge.
   */
  height: number;
  /**
   * Rows further down the screen get higher values, from 9 to 28, which makes them seem nearer.
   */
  speed: number;
  /**
   * Shifts only the rise and fall, so that the rows do not bob together. The sideways drift
   * ignores it.
   */
  phase?: number;
}) => (
  <node y={y} components={[sway({ dy: 4, period: 5, phase })]} name={`water${n}`}>
    <node x={-tile} components={[drift({ speed, span: tile })]}>
      {Array.from({ length: Math.ceil(view.width / tile) + 2 }, (_, i) => (
        <Sprite frame={`opening/water${n}`} x={-view.width / 2 + i * tile} anchorX={0} anchorY={1} height={height} />
      ))}
    </node>
  </node>
);

interface SwimmerProps extends NodeProps {
  frame: string;
  /**
   * Passed on to the Wave as its way of moving; "swim" if left out.
   */
  motion?: Motion;
  /** If true, the splash is large. */
  big?: boolean;
  /** Height of the animal's centre above its splash. */
  up: number;
  /**
   * Mirrors the picture. It does not move the animal, which stays at its place and only bobs.
   */
  left?: boolean;
  /**
   * Fixed tilt of the picture itself. The swaying turn acts on the parent node and comes on top of
   * it.
   */
  turn?: number;
  /**
   * The animal runs 0.1 ahead of this value, so it does not move in step with the drops and the
   * spray.
   */
  phase: number;
}

/** An animal in the waves, with a splash around it. */
const Swimmer = ({ frame, motion = 'swim', big, up, left, turn = 0, phase, ...props }: SwimmerProps) => {
  // Becomes part of two frame names, for the drops behind the animal and the spray in front of it.
  // Another size would need both pictures.
  const size = big ? 'big' : 'small';
  return (
    <node name="swimmer" {...props}>
      <Sprite frame={`opening/drops_${size}`} y={big ? 70 : 46} components={[sway({ dy: 7, period: 3, phase })]} />
      <node y={up} components={[sway({ dy: big ? 10 : 7, turn: 3, period: 3, phase: phase + 0.1 })]}>
        <Wave frame={frame} motion={motion} rate={big ? 0.5 : 0.9} scaleX={left ? -1 : 1} angle={turn} />
      </node>
      <Sprite
        frame={`start/updateVORN/load_update_${size}_spray_vorn`}
        y={4}
        components={[sway({ dx: 3, dy: 2, period: 2.4, phase })]}
      />
    </node>
  );
};

/**
 * A size of 21 gives scale 1, so 20 gives about 0.95. Fading out and in takes the given seconds
 * each, so 0.9 makes a cycle of 1.8. The ref stands after the spread props, so a ref from the
 * caller would be replaced.
 */
const Spark = ({ size, seconds, ...props }: NodeProps & { size: number; seconds: number }) => (
  <Sprite
    frame="kit/spark"
    scale={size / 21}
    {...props}
    ref={s => s.node.run(forever(sequence(fadeTo(seconds, 70), fadeTo(seconds, 255))))}
  />
);

/**
 * Drawn from back to front. Horizontal places go through spread, which limits the factor to 0.75
 * to 1.25: in a window 1600 wide, -430 becomes -537.5. The clouds have periods of 36, 43, 50, 57
 * and 64 and different phases, so they do not sway together.
 */
const Sky = () => (
  <node name="sky">
    <Sprite frame="opening/sky" y={145} width={view.width} height={430} />
    <Sprite frame="kit/burst_white" x={spread(-430)} y={270} scale={2.4} opacity={60} blend="screen" ref={turning(180)} />
    <Sprite frame="opening/glow" x={spread(-430)} y={270} scale={1.5} opacity={180} blend="screen" />
    {[
      [-520, 170, 0.87],
      [490, 210, 1],
      [340, 70, 0.6],
      [-340, 60, 0.53],
      [0, 300, 0.73],
    ].map(([x, y, scale], i) => (
      <Sprite
        frame="opening/cloud"
        x={spread(x)}
        y={y}
        scale={scale}
        components={[sway({ dx: 26, period: 36 + i * 7, phase: i / 5 })]}
      />
    ))}
    <Sprite frame="opening/hills" y={-13} width={Math.max(view.width, 1300)} height={150} />
    <Sprite frame="opening/lighthouse" x={spread(304)} y={-6} scale={0.75} />
    <Sprite frame="opening/island" x={spread(-324)} y={-32} />
  </node>
);

/**
 * Both props are plain callbacks. The first receives the outer node, so the caller can fit the
 * whole group to the window at once. The second receives an empty node that already sways and lies
 * behind the title, so what is added to it moves along.
 */
const Logo = ({ ref, shark }: { ref: (node: Node) => void; shark: (node: Node) => void }) => (
  <node name="logo" ref={ref}>
    <node name="shark" x={10} y={257} ref={shark} components={[sway({ dx: 10, dy: 5, turn: 1.5, period: 6 })]} />
    <Sprite frame="opening/coin26" x={406} y={166} components={[sway({ dy: 8, turn: 8, period: 3.4 })]} />
    <Sprite frame="opening/coin17" x={442} y={120} components={[sway({ dy: 6, turn: -12, period: 2.8, phase: 0.4 })]} />
    <Sprite frame="opening/coin20" x={-444} y={114} components={[sway({ dy: 7, turn: -10, period: 3.1, phase: 0.7 })]} />
    <Sprite frame="opening/logo" y={122} />
    <Sprite frame="opening/crown" x={-340} y={210} components={[sway({ dy: 2, turn: 3, period: 2.6 })]} />
    <Plaque text="一起出海捕鱼吧" width={400} y={-5} />
    <Spark x={-220} y={218} size={20} seconds={0.9} />
    <Spark x={265} y={210} size={16} seconds={1.3} />
    <Spark x={360} y={210} size={11} seconds={0.7} />
  </node>
);

/**
 * Multiplying by 397 and 5 scatters places and phases without chance: the second bubble has x -203
 * before spreading and phase 5/14. The short span of 190 keeps the bubbles near the bottom.
 */
const Bubbles = () => (
  <node name="bubbles">
    {Array.from({ length: 14 }, (_, i) => (
      <Sprite
        frame="kit/bubble"
        x={spread(-600 + ((i * 397) % 1200))}
        y={-372}
        scale={0.08 + (i % 5) * 0.05}
        opacity={150}
        components={[drift({ vertical: true, speed: 14 + (i % 4) * 7, span: 190, phase: ((i * 5) % 14) / 14 })]}
      />
    ))}
  </node>
);

/** Width and height of the loading bar without its rim. */
const [LENGTH, THICK] = [694, 24];

/**
 * The group starts inactive, so it stays hidden until something activates it. Inside, the mask is
 * anchored at the left end and begins at full length, and the effect node begins at that end too.
 */
const Loading = ({ start, update }: { start: StartScene; update: HotUpdateView }) => {
  // The same object is stored in start and update and attached to the node, so both drive one bar.
  const bar = new CustomProgressBar();
  return (
    <node name="progress" y={-265} active={false} components={[(start.progressBar = update.progress = bar)]}>
      <Sprite frame="opening/bar" ref={s => (bar.bg = s.node)} />
      <Mask x={-LENGTH / 2} anchorX={0} width={LENGTH} height={THICK} ref={m => (bar.maskView = m.node)}>
        <Sprite frame="opening/bar_fill" x={LENGTH / 2} ref={s => (bar.bar = s.node)} />
      </Mask>
      <node x={-LENGTH / 2} ref={n => (bar.effect = n)}>
        <Wave frame="opening/guide" x={6} y={3} angle={5} rate={2.2} />
      </node>
      <Digits atlas="num/gold" text="0%" x={428} scale={0.62} ref={d => (start.percent = update.percent = d)} />
    </node>
  );
};

/**
 * The waves stand between the swimmers in the child order, so a later row covers the lower parts
 * of earlier animals. Moving a swimmer within the list changes what hides it. The spray nodes and
 * the decorate node are empty here but already placed and moving, and StartScene gets references
 * to them. The decorate node starts 300 units beyond the left edge and travels the width plus 600,
 * so it leaves 300 beyond the right edge.
 */
export default () => {
  const start = new StartScene();
  // Shares its dialog layer with start and login. That layer is the last child of the root, so
  // dialogs lie above the stage.
  const host = new BaseMediator();
  const login = new LoginMediator();
  // Only the logo is added to its nodes here; the rest of the picture relies on spread and the
  // window size.
  const fit = new ScaleFitComponent();
  const updateView = new HotUpdateView();
  // Object.assign returns the HotUpdate it was given, so start and the component list hold the
  // same object. It must also get the very updateView that is attached below, because the refs
  // fill in that instance.
  start.hotUpdate = Object.assign(new HotUpdate(), { filePath: 'nasko_remote_asset', maxConcurrentTask: 6, updateView });
  // Stored as a function; the error dialog is not built here.
  start.errorDlgPrefab = LoadError;
  return (
    <node
      name="start"
      anchorX={0}
      anchorY={0}
      width={view.width}
      height={view.height}
      components={[start.hotUpdate, updateView, start, host, login, fit]}
    >
      <node name="stage" x={view.width / 2} y={view.height / 2}>
        <Sprite name="splash" frame="opening/sky" width={view.width} height={view.height} ref={s => (start.splash = s.node)} />
        <node name="loading" ref={n => (start.loading = n)}>
          <Sky />
          <Water n={1} y={-57} tile={600} height={60} speed={9} />
          <Water n={2} y={-83} tile={600} height={70} speed={14} phase={0.3} />
          <Sprite frame="kit/burst_white" y={130} scale={1.8} opacity={120} blend="screen" ref={turning(90)} />
          <Sprite frame="opening/glow" y={130} scale={2.1} opacity={140} blend="screen" />
          <Logo ref={n => fit.fitNodes.push(n)} shark={n => (start.sharkNode = n)} />
          <Swimmer frame="opening/dolphin" big up={94} x={spread(-474)} y={-118} phase={0} />
          <Swimmer frame="opening/octopus" big left motion="pulse" up={92} x={spread(476)} y={-124} phase={0.5} />
          <node
            name="bigSpray"
            x={spread(476)}
            y={-118}
            ref={n => (start.bigSprayNode = n)}
            components={[sway({ dx: 8, dy: 2, period: 3.3 })]}
          />
          <Water n={3} y={-118} tile={570} height={80} speed={20} phase={0.6} />
          <Swimmer frame="opening/clown" up={62} turn={20} x={spread(-268)} y={-164} phase={0.2} />
          <Swimmer frame="opening/turtle" motion="paddle" up={58} turn={8} x={spread(-118)} y={-186} phase={0.7} />
          <Swimmer frame="opening/blowfish" up={54} left turn={-6} x={spread(136)} y={-180} phase={0.4} />
          <Swimmer frame="opening/tropical" up={68} left turn={-18} x={spread(278)} y={-166} phase={0.9} />
          <node
            name="smallSpray"
            x={spread(-118)}
            y={-188}
            ref={n => (start.smallSprayNode = n)}
            components={[sway({ dx: 6, dy: 2, period: 2.7 })]}
          />
          <Water n={4} y={-168} tile={460} height={196} speed={28} phase={0.8} />
          <Sprite frame="opening/floor" y={-313} width={Math.max(view.width, 1300)} height={90} />
          <node
            name="decorate"
            x={-view.width / 2 - 300}
            y={-238}
            ref={n => (start.decorateNode = n)}
            components={[drift({ speed: 32, span: view.width + 600, phase: 0.2 })]}
          />
          <Sprite frame="opening/reef_left" x={-view.width / 2 + 130} y={-275} opacity={235} />
          <Sprite frame="opening/reef_right" x={view.width / 2 - 130} y={-275} opacity={235} />
          <Sprite frame="kit/fade_down" y={-270} width={view.width} height={180} opacity={130} />
          <Bubbles />
        </node>
        <Loading start={start} update={updateView} />
        <node name="updateChoice" y={-200} active={false} ref={n => (updateView.choice = n)}>
          <GreenButton text="进入游戏" x={-110} width={190} onClick={updateView.onClickSkip} />
          <YellowButton text="重 试" x={110} width={190} onClick={updateView.onClickRetry} />
        </node>
        <Hud name="hint" text="欢迎来到WexoKapro" y={-306} size={24} />
        <node name="status" y={-338}>
          <Caption name="tip" text="" size={18} ref={l => (start.tip = updateView.progressDes = l)} />
        </node>
        <node name="version" x={view.width / 2 - 18} y={-340} ref={n => (start.versionBar = n)}>
          <Light text={`版本 ${AppVersion.CLIENT_VERSION}`} align="right" size={18} fill={0xa9d4ee} />
        </node>
        <Button name="develop" x={view.width / 2 - 50} y={320} width={100} height={80} onClick={start.onClick} />
      </node>
      <node
        name="dialogs"
        ref={n => (start.dialogLayer = host.dialogLayer = login.dialogLayer = n)}
        anchorX={0}
        anchorY={0}
        width={view.width}
        height={view.height}
      />
    </node>
  );
};

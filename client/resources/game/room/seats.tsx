/*
 * Builds the seats and the controls that belong to them, and connects them to one RoleLayer. Each
 * seat has its own RoleInfo and Avatar, and its refs fill both these components and the lists of
 * the shared layer. Seats are created in the order 0 to 3, so the index in those lists is the
 * place. Seats, carousel and spotlight start inactive.
 */
import { Button, Layout, Mask, type Node, type NodeProps, on, type RichText, Sprite, view } from '#engine';
import { UIScrollSelect } from '#fish/Common/Lists/UIScrollSelect';
import { FishMoratorium } from '#fish/View/Game/Binggo/FishMoratorium';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { Hud, Icon, Num } from '#kit';
import { Avatar } from '#main/Common/Avatar';
import BossTime from '../prefabVORN/prefab_boss_show_time_panel.tsx';
import TaskPanel from '../prefabVORN/prefab_limit_time_task_panel.tsx';
import PoolSign from '../prefabVORN/prefab_prize_pool_btn.tsx';
import Skill from '../prefabVORN/prefab_skill.tsx';
import SkillLight from '../prefabVORN/prefab_skill_use_effect.tsx';
import TaskRank from '../prefabVORN/prefab_task_rank.tsx';
import { Spotlight } from './spotlight.tsx';
import { Turners } from './turners.tsx';

/** Distance from the window's corner to the seat's panel. Together with the turret's offset it must be 350, 60, where shots begin. */
const CORNER = { x: 96, y: 8 };
const TURRET = { x: 254, y: 52 };
/** Width of an entry in the carousel at the top, and its maximum height. */
const TOP = { width: 320, height: 90 };
/**
 * Height of the carousel's mask. It is more than the 90 of the touch box, so an entry can extend
 * below that box without being cut off.
 */
const UNFOLDED = 200;
/**
 * Half of this size is also the plate's offset, 106 and 28, which puts the plate's outer corner
 * exactly on the seat's origin.
 */
const PLATE = { width: 212, height: 56 };

/** One of the four seats. At the top seats, only the turret is turned upside down. */
const Seat = ({ place, layer, scale }: { place: number; layer: RoleLayer; scale: number }) => {
  const info = new RoleInfo();
  const avatar = new Avatar();
  // Makes a ref callback that records a sprite with the stem of its picture name. The sprites
  // start with the "_other" picture; the stem leaves the ending open, as the same pictures also
  // exist with "_own".
  const trim = (picture: string) => (sprite: Sprite) => void info.trims.push({ sprite, picture });
  const left = place === 0 || place === 3;
  // Signs that point from the seat's corner into the window. Place 0 is bottom left, 1 bottom
  // right, 2 top right and 3 top left. Place 2 has -1 and -1, so its turret is at -254, -52 from
  // the seat's origin.
  const [side, up] = [left ? 1 : -1, place < 2 ? 1 : -1];
  const [x, y] = [left ? 0 : view.width, up > 0 ? 0 : view.height];
  const turret = { x: side * TURRET.x, y: up * TURRET.y };
  // The plate is not mirrored, so the money has to avoid the portrait. On the left, the portrait
  // covers -117 to -51 of the plate, and the coin at -38 with width 24 begins at -50. On the
  // right, the portrait covers 51 to 117, so the money can begin further left, at -80.
  const money = left ? -38 : -80;
  // The waiting icon is a sibling of the seat, not a child. It can therefore be shown while the
  // seat's node is inactive. Its position adds both offsets, which puts it where the turret would
  // be.
  return (
    <>
      <Sprite
        name={`wait_${place}`}
        frame="icon/nobody"
        x={x + side * (CORNER.x + TURRET.x) * scale}
        y={y + up * (CORNER.y + TURRET.y) * scale}
        scale={scale}
        active={false}
        ref={s => layer.players.waitIcons.push(s)}
      />
      <node
        name={`role_${place}`}
        x={x + side * CORNER.x * scale}
        y={y + up * CORNER.y * scale}
        scale={scale}
        active={false}
        components={[info]}
        ref={n => layer.players.roles.push(n)}
      >
        <Sprite frame="turret/base_other" {...turret} ref={trim('turret/base')} />
        <node name="turret" {...turret} angle={up > 0 ? 0 : 180} scale={1.08} ref={n => layer.turrets.holders.push(n)} />
        {/* above the turret, which would cover the money when it points to the side */}
        <Sprite
          name="roleBar"
          frame="room/plate_other"
          x={(side * PLATE.width) / 2}
          y={(up * PLATE.height) / 2}
          {...PLATE}
          ref={s => {
            // A sprite takes one ref, so this callback does two jobs: it stores the node and
            // registers the picture.
            info.roleBar = s.node;
            trim('room/plate')(s);
          }}
        >
          <Icon frame="icon/coin" x={money} y={10} size={24} />
          <Num text="0" x={money + 16} y={9.5} size={19} align="left" ref={l => (info.lblChip = l)} />
          <Icon frame="icon/shell" x={money} y={-11} size={20} />
          <Num text="0" x={money + 16} y={-11} size={16} align="left" ref={l => (info.lblConch = l)} />
        </Sprite>
        <Button
          name="turretTouch"
          {...turret}
          width={100}
          height={100}
          onClick={info.onClickTurret}
          data={String(place)}
          ref={b => (info.turretTouch = b.node)}
        />
        <Sprite frame="room/multiple_other" x={turret.x} y={up * 9} ref={trim('room/multiple')}>
          <node name="mulNode" scale={0.88} ref={n => (info.mulNode = n)} />
        </Sprite>
        <node name="rankPos" x={turret.x - side * 92} y={up * 88} ref={n => layer.task.rankPosNodes.push(n)} />
        <Sprite name="spPow" x={turret.x + side * 58} y={up * 18} ref={s => (info.spPow = s)} />
        <Button
          name="role_head_default"
          x={side * 22}
          y={up * 28}
          width={66}
          height={66}
          onClick={info.onClickHead}
          data={String(place)}
          components={[avatar]}
          ref={b => (info.headNode = b.node)}
        >
          <Mask shape="ellipse" width={55} height={55} y={1}>
            <Sprite frame="common/faceVORN/face0" y={-1} width={66} height={66} ref={s => (avatar.sprite = s)} />
          </Mask>
          <Sprite frame="room/rim_other" width={66} height={66} ref={trim('room/rim')} />
        </Button>
      </node>
    </>
  );
};

/** The four seats, the skill buttons and the carousel at the top. */
export const Seats = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const layer = new RoleLayer();
  // These six are passed as functions without a call. Nothing of them is in the tree below until
  // the layer creates it.
  layer.skillBar.skillPrefab = Skill;
  layer.players.skillUseEffect = SkillLight;
  layer.countdowns.bossShowTime = BossTime;
  layer.pool.prizePoolNode = PoolSign;
  layer.task.limitTaskPanel = TaskPanel;
  layer.task.limitTaskRank = TaskRank;
  const ban = new FishMoratorium();
  const top = new UIScrollSelect();
  // Must stay equal to the width of the mask, or the distance between entries no longer fits the
  // visible part.
  top.deltaX = TOP.width;
  top.minScale = 0.6;
  top.selectEvents = [on(layer, 'scrolRoomTopEvent')];
  // Shrinks the seats in narrow windows but never enlarges them. A width of 960 gives 0.75, a
  // width of 1600 gives 1. Offsets from the edges are multiplied too, so at 0.75 a turret is 262.5
  // from the side instead of 350.
  const scale = Math.min(view.width / 1280, 1);
  return (
    <node name="roleLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} components={[layer]}>
      {[0, 1, 2, 3].map(place => (
        <Seat place={place} layer={layer} scale={scale} />
      ))}
      <Sprite
        name="moratorium"
        frame="kit/prompt"
        x={view.width / 2}
        y={120 * scale}
        width={300}
        height={36}
        scale={scale}
        active={false}
        components={[ban]}
        ref={s => (layer.countdowns.moratorium = s.node)}
      >
        <Hud text="" size={23} rich ref={l => (ban.timeLabel = l as RichText)} />
      </Sprite>
      <Layout x={view.width / 2} y={50 * scale} scale={scale} ref={l => (layer.skillBar.skillLayout = l.node)} />
      <node
        name="roomTopPanel"
        x={view.width / 2}
        y={view.height}
        scale={scale}
        active={false}
        components={[top]}
        ref={n => (layer.top.roomTopPanel = n)}
      >
        <node name="touchNode" anchorY={1} {...TOP} ref={n => (top.content = n)}>
          <Mask name="content" anchorY={1} width={TOP.width} height={UNFOLDED} />
        </node>
        <Turners of={top} x={TOP.width / 2 + 16} y={-43} />
      </node>
      <Spotlight scale={scale} ref={tip => (layer.turrets.spotlight = tip)} />
    </node>
  );
};

/*
 * Lays out the prize pool and the sea god in one group, side by side if `at.across` is set and one
 * above the other if not. Refs register the group and the boss panel with the hall, and both
 * buttons report to its click handler, which can tell them apart by `data`.
 */
import { Button, Layout, Sprite } from '#engine';
import type { HallScene } from '#fish/HallScene';
import { HallWorldBossTip } from '#fish/View/Hall/HallWorldBossTip';
import { Light } from '#kit';
import { sway } from '#main/Common/Float';
import { WindowUtil } from '#main/Util/WindowUtil';
import PrizePool from '../prefab/hall/prefab_hall_prize_pool.tsx';
import type { Places } from './places.ts';

/**
 * The panel, its button and the node that holds its place share this size. If they differed, the
 * touch area or the spacing of the layout would no longer fit the badge.
 */
const BOSS = { width: 214, height: 208 };

const WorldBoss = ({ hall }: { hall: HallScene }) => {
  const tip = new HallWorldBossTip();
  // Only the position in the array tells the two frames apart, so their order matters. The sprite
  // starts with the second one.
  tip.iconFrame = ['hall/porthole_fight', 'hall/porthole'];
  return (
    <node name="boss_panel" {...BOSS} ref={n => (hall.bossTip = n)}>
      <Button name="world_boss" {...BOSS} press="scale" onClick={hall.onClickButton} data="world_boss" components={[tip]}>
        <Sprite frame="hall/porthole" y={22} ref={s => (tip.icon = s)} />
        <node x={2} y={30} components={[sway({ dy: 4, turn: 3, period: 3.6 })]}>
          <Sprite frame="hall/sea_god" />
        </node>
        <Sprite frame="hall/sign_night" y={-73} width={216} height={60}>
          <Light name="label" text="" size={22} y={2} letterSpacing={1} fill={0xbff0ff} ref={l => (tip.label = l)} />
        </Sprite>
      </Button>
    </node>
  );
};

/** The badges of the prize pool and the sea god between the rooms. */
export const Badges = ({ hall, at }: { hall: HallScene; at: Places['badges'] }) => (
  <Layout
    name="badges"
    flow={at.across ? 'right' : 'down'}
    gap={at.across ? 60 : 0}
    x={at.x / WindowUtil.SCALE_X}
    y={at.y}
    scale={at.scale}
    ref={l => (hall.rooms.badges = [l.node])}
  >
    <Button name="prize_pool" width={214} height={216} press="scale" onClick={hall.onClickButton} data="prize_pool">
      <PrizePool />
    </Button>
    {/* keeps the place free while the badge is hidden */}
    <node {...BOSS}>
      <WorldBoss hall={hall} />
    </node>
  </Layout>
);

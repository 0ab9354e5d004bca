/*
 * Shows shared list, award, stepper and rule pieces with fixed sample data. Pieces that take their
 * data through a method get it in a ref, while the page is being built.
 */
import { Align, Sprite } from '#engine';
import { type Columns, Panel, TableHead } from '#kit';
import { FaceConfig } from '#main/Config/FaceConfig';
import { FACES } from '#main/Config/Faces';
import { PropCells } from '../../resources/common/awards.tsx';
import { EmptyNotice, RankLine } from '../../resources/common/lists.tsx';
import { RuleDialog } from '../../resources/common/rules.tsx';
import { KitStepper } from '../../resources/common/stepper.tsx';

// Runs on import, so this setup is done before the page function builds rows with faces.
FaceConfig.init();

const columns: Columns = [
  ['名次', 100],
  ['玩家', 260],
  ['积分', 160],
];

/**
 * Of the places 1, 2, 4 and 0, only 0 makes `!place` true, so the last row is marked as the
 * player's own. Rows carry two texts for three columns, since the place is passed separately.
 */
export default () => (
  <Align fill>
    <Sprite frame="room/reef/water" width={1280} height={720} />
    <Panel size={[580, 660]} x={-330}>
      <TableHead columns={columns} y={250} />
      {[1, 2, 4, 0].map((place, i) => (
        <RankLine
          columns={columns}
          y={200 - i * 52}
          ref={row => row.show({ place, texts: ['老船长', 9800], player: { userid: 1, face: FACES[i] }, own: !place })}
        />
      ))}
      <PropCells y={-50} ref={cells => cells.show({ b: 20_000, fc: 3, frg: 1 })} />
      <KitStepper y={-150} ref={stepper => stepper.init({ max: 20 })} />
      <KitStepper slider y={-255} ref={stepper => stepper.init({ max: 20, value: 7 })} />
    </Panel>
    <Panel size={[580, 300]} x={310} y={-190}>
      <EmptyNotice active y={-10} />
    </Panel>
    <node x={310} y={160} width={580} height={330}>
      <RuleDialog
        size={[580, 320]}
        shade={0}
        stress
        text={'1. 每天可以免费领取[一根]鱼竿，鱼竿越好，钓到的奖励越多，等待的时间也越长。\n'.repeat(5)}
      />
    </node>
  </Align>
);

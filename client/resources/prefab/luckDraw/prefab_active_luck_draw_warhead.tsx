import { Armature, type ArmatureData, Sprite } from '#engine';
import type { LuckDrawAwardItem } from '#fish/View/LuckDraw/LuckDrawAwardItem';
import { LuckDrawWarheadLayer } from '#fish/View/LuckDraw/LuckDrawWarheadLayer';
import { Gold, GreenButton, YellowButton } from '#kit';
import { Cell, DrawButton, Skip } from '../../fortune/luck.tsx';
import { HelpButton, Plate } from '../../fortune/parts.tsx';

const SMALL = { width: 146, height: 146 };
const BIG = { width: 190, height: 300 };
const PLACES = [105, -49].flatMap(y => [-330, -177, 177, 330].map(x => ({ x, y })));

const blinks = [0, 0.3, 0.6, 0.9].flatMap(at => [
  { at, opacity: 255 },
  { at: at + 0.15, opacity: 70 },
]);

/** Each letter is the light of some cells. A is the light of the large cell in the middle. */
const vorn_Luckdraw: ArmatureData = {
  first: 'vorn_Luckdraw_A',
  parts: [
    { name: 'big', opacity: 0 },
    { name: 'small', opacity: 0 },
  ],
  animations: Object.fromEntries(
    [...'ABCDE'].flatMap(letter => {
      const [lit, dark] = letter === 'A' ? ['big', 'small'] : ['small', 'big'];
      const off = { [dark]: [{ at: 0, opacity: 0 }] };
      return [
        [`vorn_Luckdraw_${letter}`, { seconds: 0.15, tracks: { ...off, [lit]: [{ at: 0, opacity: 255 }] } }],
        [`vorn_Luckdraw_${letter}_hold`, { seconds: 1.2, tracks: { ...off, [lit]: [...blinks, { at: 1.2, opacity: 255 }] } }],
      ];
    }),
  ),
};

const Light = ({ width, height }: typeof BIG) => <Sprite frame="luckDraw/light" width={width + 22} height={height + 22} />;

export default () => {
  const board = new LuckDrawWarheadLayer();
  const take = (item: LuckDrawAwardItem) => board.nodeList.push(Object.assign(item, { isPlain: true }));
  const button = { width: 200, onClick: board.onLuckDraw };
  const light = <Armature figure={vorn_Luckdraw} active={false} ref={a => (board.drawAction = a)} />;
  light.child('big')?.add(<Light {...BIG} />);
  light.child('small')?.add(<Light {...SMALL} />);
  return (
    <Sprite name="prefab_active_luck_draw_warhead" frame="luckDraw/warheads" components={[board]}>
      <Gold text="紫金弹头高概率" x={-20} y={214} size={32} align="right" />
      <Gold text="瓜分亿万奖池" x={20} y={214} size={32} align="left" />
      <HelpButton x={380} y={214} onClick={board.onClickRuleBtn} ref={n => (board.ruleBtn = n)} />
      {PLACES.map(place => (
        <Cell {...place} {...SMALL} ref={take} />
      ))}
      <Cell y={28} {...BIG} ref={take}>
        <Sprite frame="kit/burst_white" y={10} scale={0.36} blend="screen" />
        <Sprite frame="luckDraw/top_warhead" y={10} />
      </Cell>
      {light}
      <Plate y={-186} width={806} height={92}>
        <Gold text="能量值" x={-382} align="left" ref={l => (board.energyNum = l)} />
        <DrawButton
          name="one"
          look={YellowButton}
          text="召唤1次"
          x={-110}
          data="1"
          {...button}
          price={l => (board.onePrice = l)}
        />
        <DrawButton
          name="five"
          look={GreenButton}
          text="召唤5次"
          x={110}
          data="2"
          {...button}
          price={l => (board.fivePrice = l)}
        />
        <Skip text="跳过动画" x={270} board={board} />
      </Plate>
    </Sprite>
  );
};

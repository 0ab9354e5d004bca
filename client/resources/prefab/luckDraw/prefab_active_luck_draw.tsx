import { Mask, Sprite } from '#engine';
import { LuckDrawLayer } from '#fish/View/LuckDraw/LuckDrawLayer';
import { Gold, GreenButton, Light, YellowButton } from '#kit';
import { Cell, DrawButton, Skip } from '../../fortune/luck.tsx';
import { HelpButton, News, Plate } from '../../fortune/parts.tsx';

/** A drop that shows the player's luck. Its origin is the lower end. */
const Meter = ({ board }: { board: LuckDrawLayer }) => (
  <node x={-148} y={-16}>
    <Sprite frame="luckDraw/drop" anchorY={0} />
    <Mask picture="luckDraw/drop" anchorY={0} width={76} height={118}>
      <Sprite frame="luckDraw/liquid" anchorY={1} ref={s => (board.blueRect = s.node)}>
        <Sprite frame="luckDraw/surface" ref={s => (board.blueEllipse = s.node)} />
      </Sprite>
    </Mask>
    <Sprite frame="luckDraw/glass" y={60} />
  </node>
);

export default () => {
  const board = new LuckDrawLayer();
  board.awardItem = () => <Cell />;
  const button = { y: -58, onClick: board.onLuckDraw };
  return (
    <Sprite name="prefab_active_luck_draw" frame="luckDraw/daily" components={[board]}>
      <node x={-309.5} y={-300} ref={n => (board.bg = n)}>
        <node name="selectBox" z={100} active={false} ref={n => (board.selectBox = n)}>
          <Sprite frame="luckDraw/light" x={6} y={-5} width={212} height={134} />
        </node>
      </node>
      <Plate width={396} height={232}>
        <Meter board={board} />
        <Gold x={-92} y={90} size={26} align="left" ref={l => (board.luckNum = l)} />
        <HelpButton x={168} y={88} onClick={board.onClickRuleBtn} ref={n => (board.ruleBtn = n)} />
        <Light text={'当幸运值≥100时,下次抽奖\n必得稀有或极品道具奖励！'} x={-92} y={46} size={19} lineHeight={24} align="left" />
        <Skip text="跳过抽奖动画" x={-78} y={-2} board={board} />
        <DrawButton name="one" look={YellowButton} text="单抽" x={-96} data="1" {...button} price={l => (board.onePrice = l)}>
          <News x={84} y={24} ref={n => (board.redRot = n)} />
        </DrawButton>
        <DrawButton name="five" look={GreenButton} text="5连抽" x={96} data="2" {...button} price={l => (board.fivePrice = l)} />
        <Light x={-96} y={-101} size={18} ref={l => (board.time = l)} />
        <Light text="(赠送两个奖品)" x={96} y={-101} size={18} />
      </Plate>
    </Sprite>
  );
};

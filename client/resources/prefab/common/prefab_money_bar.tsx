/*
 * Builds a bar that shows an amount of money, with an icon and a plus button. It holds three
 * backgrounds, all inactive at first, and MoneyBar has a ref to each of them so that it can show
 * the one for the place where the bar is used. The amount reads 0 until the component sets it.
 */
import { Button, type Node, type NodeProps, Sprite } from '#engine';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { Num } from '#kit';

/** The background. It is wider than its node, because the icon and the button are at the ends of the node. */
const Plate = ({ name, width, ref }: { name: string; width: number; ref: (node: Node) => void }) => (
  <node name={name} width={width} height={42} active={false} ref={ref}>
    <Sprite frame="kit/money_bar" width={width + 40} height={42} />
  </node>
);

export default (props: NodeProps = {}) => {
  const bar = new MoneyBar();
  // The props come after name and before components, so a caller can move or rename the bar but
  // can't replace its MoneyBar.
  return (
    <node name="prefab_money_bar" {...props} components={[bar]}>
      <Plate name="hallBg" width={166} ref={n => (bar.hallBg = n)} />
      <Plate name="shopBg" width={150} ref={n => (bar.shopBg = n)} />
      <Plate name="userCenterBg" width={166} ref={n => (bar.userCenterBg = n)} />
      <Num name="moneyLabel" text="0" width={114} height={40} overflow="shrink" ref={l => (bar.moneyLabel = l)} />
      <Sprite name="moneyIcon" scale={0.55} ref={s => (bar.moneyIcon = s)} />
      <Button name="addBtn" width={56} height={56} press="scale" onClick={bar.onClickAdd} ref={b => (bar.addBtn = b.node)}>
        <Sprite frame="kit/plus" />
      </Button>
    </node>
  );
};

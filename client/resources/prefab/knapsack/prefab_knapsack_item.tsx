import { Button, Sprite } from '#engine';
import { KnapsackItem } from '#fish/View/Hall/Knapsack/KnapsackItem';
import { GoodsCard, Num } from '#kit';

export default () => {
  const item = new KnapsackItem();
  const card = (
    <GoodsCard icon={s => (item.icon = s)} caption={l => (item.propName = l)}>
      <Sprite frame="kit/money_bar" y={-74} width={132} height={42} />
      <Num y={-74} width={112} height={40} overflow="shrink" ref={l => (item.propNum = l)} />
    </GoodsCard>
  );
  item.card = card.child('frame')!.get(Sprite)!;
  return (
    <Button name="prefab_knapsack_item" width={198} height={222} press="scale" onClick={item.onClick} components={[item]}>
      {card}
    </Button>
  );
};

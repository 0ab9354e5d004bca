import { Button, Sprite } from '#engine';
import { KpRecyclePropItem } from '#fish/View/Hall/Knapsack/Recycle/KpRecyclePropItem';
import { AwardCell } from '#kit';

export default () => {
  const item = new KpRecyclePropItem();
  return (
    <Button name="prefab_recycle_prop_item" width={104} height={112} press="scale" onClick={item.onClick} components={[item]}>
      <AwardCell icon={s => (item.icon = s)} number={l => (item.propNum = l)} />
      <Sprite frame="bag/chosen" width={124} height={132} active={false} ref={s => (item.selectMark = s.node)} />
    </Button>
  );
};

import { Button, Sprite } from '#engine';
import { FishTurretSkinItem } from '#fish/View/Turret/FishTurretSkinItem';
import { Caption, Icon } from '#kit';

export default () => {
  const item = new FishTurretSkinItem();
  return (
    <Button name="prefab_turret_skin_item" width={198} height={222} press="scale" onClick={item.onClick} components={[item]}>
      <Sprite frame="kit/card_common" ref={s => (item.commonFrame = s.node)} />
      <Sprite frame="kit/card_precious" ref={s => (item.rareFrame = s.node)} />
      <Icon y={10} size={112} ref={s => (item.icon = s)} />
      <Caption y={83} size={23} width={167} height={32} overflow="shrink" ref={l => (item.skinName = l)} />
      <Sprite frame="kit/money_bar" y={-74} width={150} height={42} ref={s => (item.stateBg = s.node)} />
      <Sprite frame="kit/btn_yellow_46" y={-74} width={176} height={58} ref={s => (item.useBg = s.node)} />
      <Caption y={-72} ref={l => (item.stateLabel = l)} />
      <Sprite frame="bag/chosen" width={212} height={236} active={false} ref={s => (item.worn = s.node)} />
    </Button>
  );
};

/*
 * Builds the purchase dialog for a turret, with a ShopBatteryInfo attached as its component. Refs
 * and callbacks hand the labels, icons and nodes to that object so that it can fill them in, and
 * the buy click goes back to its onBuy. The skill rows are built first, because the dialog tree
 * places the nodes stored in them.
 */
import { Sprite } from '#engine';
import { ShopBatteryInfo, type SkillSlot } from '#fish/View/Shop/ShopBatteryInfo';
import { Body, Dialog, Heading, Note, PriceButton } from '#kit';

const LEFT = -104;
const WIDTH = 490;
/**
 * Centre of the right-hand column, which runs from -104 to 386: -104 + 245 = 141.
 */
const MIDDLE = LEFT + WIDTH / 2;

/**
 * Puts the row's node and the parts its refs store into one object, so the same slot can be placed
 * in the tree and used later to change icon, name and text.
 */
function skillSlot(y: number): SkillSlot {
  const slot = {} as SkillSlot;
  slot.node = (
    <Sprite frame="kit/row" x={MIDDLE} y={y} width={WIDTH + 8} height={88}>
      <Sprite x={44 - WIDTH / 2} y={1} ref={s => (slot.icon = s)} />
      <Heading size={23} x={88 - WIDTH / 2} y={18} align="left" ref={l => (slot.name = l)} />
      <Note
        x={88 - WIDTH / 2}
        y={-14}
        width={WIDTH - 100}
        height={28}
        align="left"
        overflow="shrink"
        ref={l => (slot.text = l)}
      />
    </Sprite>
  );
  return slot;
}

export default () => {
  const dlg = new ShopBatteryInfo();
  const line = { x: MIDDLE, width: WIDTH, height: 32, overflow: 'shrink' } as const;
  // The centres lie 88 apart, exactly the height of a row, so the two rows meet without
  // overlapping.
  dlg.skills = [46, -42].map(skillSlot);
  return (
    <Dialog name="prefab_battery_info" components={[dlg]} title="炮台购买" size={[860, 500]}>
      <Sprite frame="shop/range" x={-258} y={-14}>
        <Sprite frame="turret/base" y={-130} />
        <node name="preview" y={-130} scale={1.1} ref={n => (dlg.preview = n)} />
      </Sprite>
      <Heading size={32} x={LEFT + 4} y={160} align="left" ref={l => (dlg.turretName = l)} />
      <Heading size={24} x={LEFT + WIDTH} y={158} align="right" fill={0xe8640a} ref={l => (dlg.term = l)} />
      <Note size={21} x={LEFT + 4} y={118} align="left" ref={l => (dlg.description = l)} />
      {dlg.skills.map(slot => slot.node)}
      <Body {...line} y={-114} fill={0xe0301e} ref={l => (dlg.deadline = l)} />
      <Heading {...line} y={-134} fill={0x9c4a01} ref={l => dlg.activityLines.push(l)} />
      <Body {...line} y={-174} fill={0x9c4a01} ref={l => dlg.activityLines.push(l)} />
      <PriceButton
        name="buy"
        x={MIDDLE}
        y={-174}
        width={220}
        height={54}
        onClick={dlg.onBuy}
        ref={b => (dlg.buyBtn = b.node)}
        icon={s => (dlg.priceIcon = s)}
        caption={l => (dlg.price = l)}
      />
    </Dialog>
  );
};

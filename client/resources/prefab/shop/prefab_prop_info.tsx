/*
 * Builds the purchase dialog for a prop: a card with icon and amount, the description, a quantity
 * row with a stepper and a +10 button, and the price button. ShopPropBuyInfo is the dialog's
 * component; refs and callbacks give it the parts to fill in, and the clicks on +10 and buy go
 * back to its methods.
 */
import { type Label, Layout, Sprite } from '#engine';
import { FISH_ICON_MONEY } from '#fish/Core/AppRes';
import { ShopPropBuyInfo } from '#fish/View/Shop/ShopPropBuyInfo';
import { BlueButton, Body, Dialog, Heading, Icon, Note, Num, PriceButton } from '#kit';
import { KitStepper } from '../../common/stepper.tsx';

/**
 * Left edge of the text column. The description is 396 wide, so its centre is -90 + 198 = 108,
 * which is also the x of the quantity row.
 */
const LEFT = -90;

/**
 * Both remarks use this one position, so they would overlap if shown together. The layout is
 * anchored at its left end, so a longer figure grows to the right.
 */
const Remark = ({ text, icon, figure }: { text: string; icon?: string; figure: (label: Label) => void }) => (
  <Layout x={-306} y={-132} anchorX={0}>
    <Body text={text} />
    {icon && <Icon frame={icon} size={30} />}
    <Body fill={0x1270d4} ref={figure} />
  </Layout>
);

export default () => {
  const dlg = new ShopPropBuyInfo();
  return (
    <Dialog name="prefab_prop_info" components={[dlg]} title="道具购买" size={[700, 410]}>
      <Sprite frame="kit/card_common" x={-210} y={26}>
        <Icon y={20} size={124} ref={s => (dlg.icon = s)} />
        <Num tone="gold" size={36} y={-70} ref={l => (dlg.amount = l)} />
      </Sprite>
      <Heading size={30} x={LEFT} y={112} align="left" ref={l => (dlg.propName = l)} />
      <Note
        size={21}
        x={LEFT}
        y={48}
        width={396}
        height={72}
        align="left"
        valign="top"
        overflow="shrink"
        ref={l => (dlg.description = l)}
      />
      <Sprite frame="kit/row" x={LEFT + 198} y={-44} width={404} height={88}>
        <KitStepper x={-52} y={2} ref={s => (dlg.stepper = s)} />
        <BlueButton name="ten" text="+10" x={138} y={2} width={90} onClick={dlg.onAddTenBtn} ref={b => (dlg.addTenBtn = b)} />
      </Sprite>
      <Remark text="当前Tamsu币剩余:" icon={FISH_ICON_MONEY} figure={l => (dlg.coinsLeft = l)} />
      <Remark text="限购数量：" figure={l => (dlg.limit = l)} />
      <PriceButton
        name="buy"
        x={200}
        y={-134}
        width={210}
        height={54}
        onClick={dlg.onBuy}
        icon={s => (dlg.priceIcon = s)}
        caption={l => (dlg.price = l)}
      />
    </Dialog>
  );
};

/*
 * Builds the top-up dialog for a single product and hands its title, icon, amount, tip and price
 * to a ShopQuickTopUp, whose recharge runs on the buy click.
 */
import { Sprite } from '#engine';
import { ShopQuickTopUp } from '#fish/View/Payment/ShopQuickTopUp';
import { Caption, Dialog, Icon, Num, Plaque, Tag, YellowButton } from '#kit';
import { Shine } from './parts.tsx';

export default () => {
  const dlg = new ShopQuickTopUp();
  // An assignment yields its value, so one expression both stores the tag as doubleIcon and places
  // it. Shine comes before Icon to keep the rays behind the product.
  return (
    <Dialog name="prefab_quick_top_up" components={[dlg]} size={[560, 440]} well={false} y={-10}>
      <Sprite frame="kit/inset" y={24} width={512} height={284} />
      <Plaque text="" width={320} y={210} caption={l => (dlg.title = l)} />
      <Shine y={62} size={210} />
      <Icon y={68} size={140} ref={s => (dlg.icon = s)} />
      <Num tone="gold" y={-28} ref={l => (dlg.amount = l)} />
      {(dlg.doubleIcon = <Tag text="首购赠送200%" x={150} y={108} />)}
      <Caption size={23} y={-86} width={480} height={34} overflow="shrink" ref={l => (dlg.tip = l)} />
      <YellowButton name="buy" y={-162} width={210} onClick={dlg.recharge} caption={l => (dlg.price = l)} />
    </Dialog>
  );
};

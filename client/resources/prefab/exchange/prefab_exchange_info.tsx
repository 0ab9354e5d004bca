/*
 * Builds the dialog with the details of one product, from which the player chooses an amount and
 * exchanges it. FishExchangeInfo fills in the labels and pictures through the refs. Several parts
 * share a place, so the component has refs to them and can show the ones that suit the product.
 */
import { Sprite } from '#engine';
import { FishExchangeInfo } from '#fish/View/Exchange/FishExchangeInfo';
import { BlueButton, Body, Caption, Dialog, Heading, Icon, Note, PriceButton, RoundButton, YellowButton } from '#kit';
import { KitStepper } from '../../common/stepper.tsx';

/**
 * Left edge of the texts beside the picture. The name is 330 wide and so ends at 250, just before
 * the info button, whose edge is at 290 - 24 = 266.
 */
const LEFT = -80;
/**
 * Shared by the exchange button and the price button, which lie exactly on each other and both
 * call onBuyBtn. The two card texts at -174 and -209 fall in the same area, from -221 to -167.
 */
const BUY = { y: -194, width: 230, height: 54 };

export default () => {
  const dlg = new FishExchangeInfo();
  // The message is outside the controls node, so it can stay visible when the controls are hidden.
  // The limits text at y -2 and the owned number at y -14 would overlap if both were shown.
  return (
    <Dialog name="prefab_exchange_info" components={[dlg]} title="兑换详情" size={[720, 540]}>
      <Sprite frame="kit/card_common" x={-210} y={76}>
        <Icon size={140} ref={s => (dlg.icon = s)} />
      </Sprite>
      <Heading size={30} x={LEFT} y={160} width={330} height={40} align="left" overflow="shrink" ref={l => (dlg.nameLabel = l)} />
      <RoundButton
        name="info"
        x={290}
        y={162}
        r={24}
        icon="icon/question"
        onClick={dlg.onMenuClick}
        ref={b => (dlg.infoBtn = b.node)}
      />
      <Note
        size={22}
        x={LEFT}
        y={82}
        width={390}
        height={96}
        align="left"
        valign="top"
        overflow="shrink"
        ref={l => (dlg.note = l)}
      />
      <Body size={22} x={LEFT} y={-2} lineHeight={32} align="left" fill={0x1270d4} ref={l => (dlg.limits = l)} />
      <Body name="hadNum" size={22} x={LEFT} y={-14} align="left" ref={l => (dlg.hadNum = l)}>
        <Icon x={113} size={44} ref={s => (dlg.hadIcon = s)} />
      </Body>
      <Sprite frame="kit/white" color={0xa9d4ee} y={-60} width={620} height={2} />
      <node name="counter" y={-108} ref={n => (dlg.counter = n)}>
        <KitStepper x={-52} ref={s => (dlg.stepper = s)} />
        <BlueButton name="ten" text="+10" x={138} width={90} onClick={dlg.onAddTenBtn} ref={b => (dlg.addTenBtn = b)} />
      </node>
      <node ref={n => (dlg.controls = n)}>
        <YellowButton name="btnExchange" text="兑换" {...BUY} onClick={dlg.onBuyBtn} ref={b => (dlg.btnExchange = b.node)} />
        <PriceButton
          name="buyBtn"
          {...BUY}
          onClick={dlg.onBuyBtn}
          icon={s => (dlg.priceIcon = s)}
          caption={l => (dlg.price = l)}
          ref={b => (dlg.buyBtn = b.node)}
        />
        <Body y={-174} size={23} ref={l => (dlg.curFuCardNum = l)} />
        <Body y={-209} size={23} fill={0xde2b34} ref={l => (dlg.foCradNotEnough = l)} />
      </node>
      <Caption y={-152} size={30} fill={0xfdff5d} ref={l => (dlg.message = l)} />
    </Dialog>
  );
};

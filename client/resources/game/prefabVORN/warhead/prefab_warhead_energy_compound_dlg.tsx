/*
 * Builds a dialog for choosing one of four warheads and going on to make it. The cards come from
 * one table, and the component collects their buttons, cost labels and covers in parallel arrays.
 * A click passes the card's index as text, and the yellow button confirms the choice.
 */
import { Button, Layout, Sprite } from '#engine';
import { WarheadChooseDlg } from '#fish/View/Warhead/WarheadChooseDlg';
import { Caption, Dialog, Heading, Icon, Num, YellowButton } from '#kit';

/**
 * The position in this table is the index that onClickWarhead receives, so a new order changes
 * what a click means.
 */
const CARDS = [
  ['copper', '青铜弹头', 'common'],
  ['silver', '白银弹头', 'common'],
  ['gold', '黄金弹头', 'rare'],
  ['diamond', '紫金弹头', 'precious'],
];
const ENERGY = 'common/propVORN/prop_whe_vorn';
/**
 * Shared by the button and its background. Cards are 178 apart, which leaves a gap of 6.
 */
const CARD = { width: 172, height: 230 };
const ROW = 36;

export default () => {
  // The refs push in card order, so buttons[i], costs[i] and covers[i] belong to the same card.
  const dlg = new WarheadChooseDlg();
  return (
    <Dialog name="prefab_warhead_energy_compound_dlg" components={[dlg]} title="快速合成" size={[790, 430]}>
      <Sprite name="selection" frame="kit/row_on" y={ROW - 1} width={186} height={246} ref={s => (dlg.selection = s.node)}>
        <Sprite frame="kit/arrow_up" y={-130} scale={0.6} />
      </Sprite>
      {CARDS.map(([metal, name, rarity], i) => (
        <Button
          name={metal}
          x={(i - 1.5) * 178}
          y={ROW}
          {...CARD}
          onClick={dlg.onClickWarhead}
          data={String(i)}
          ref={b => dlg.buttons.push(b)}
        >
          <Sprite frame={`kit/card_${rarity}`} {...CARD} />
          <Caption text={name} y={85} />
          <Sprite frame={`weapons/warhead_${metal}`} y={10} angle={-28} scale={0.86} />
          <Sprite frame="kit/money_bar" y={-76} width={128} height={42} scale={0.9}>
            <Icon frame={ENERGY} x={-42} size={40} />
            <Num name="cost" text="" x={12} ref={l => dlg.costs.push(l)} />
          </Sprite>
          <Sprite name="cover" frame="kit/inset" y={8} width={144} height={124} opacity={235} ref={s => dlg.covers.push(s.node)}>
            <Caption text="能量不足" size={24} />
          </Sprite>
        </Button>
      ))}
      <Layout anchorX={0} x={-340} y={-142} gap={0}>
        <Heading text="拥有" />
        <Icon frame={ENERGY} size={44} />
        <Heading name="own" text="" ref={l => (dlg.ownEnergy = l)} />
      </Layout>
      <YellowButton
        name="yes"
        text="前往合成"
        x={252}
        y={-142}
        width={190}
        onClick={dlg.onClickCompound}
        ref={b => (dlg.confirmBtn = b.node)}
      />
    </Dialog>
  );
};

/*
 * Builds the dialog for choosing a province, a city and a district on three wheels side by side.
 * Each wheel has its own FishCityAddrScrol, which fills the rows and follows the scrolling. The
 * dialog component holds the same three objects, so it can read and update the wheels.
 */
import { List, Sprite } from '#engine';
import { FishCityAddrScrol } from '#fish/View/Exchange/Address/FishCityAddrScrol';
import { FishExchangeSelectCityView } from '#fish/View/Exchange/Address/FishExchangeSelectCityView';
import { Caption, Dialog, YellowButton } from '#kit';
import Entry from './prefab_city_selectItem.tsx';

/**
 * Equal to the height of the Entry button; change both together.
 */
const ROW = 42;
/** Height of the wheel. The selected row is the second of eight visible rows. */
const HEIGHT = 8 * ROW;

/**
 * The band marks the second row: 336 / 2 - 1.5 * 42 = 105, the centre of that row. The padding of
 * one row lets the first entry stand in the band.
 */
const Wheel = ({ title, x, wheel }: { title: string; x: number; wheel: FishCityAddrScrol }) => (
  <node x={x} y={-2} components={[wheel]}>
    <Caption text={title} size={25} y={HEIGHT / 2 + 28} />
    <Sprite frame="kit/stripe" color={0x071f4c} width={228} height={HEIGHT + 8} />
    <Sprite
      name="selectBg"
      frame="kit/row_head"
      y={HEIGHT / 2 - 1.5 * ROW}
      width={220}
      height={ROW}
      ref={s => (wheel.selectBg = s.node)}
    />
    <List
      width={220}
      height={HEIGHT}
      padding={ROW}
      rowOffset={ROW}
      row={Entry}
      onRender={wheel.onUpdateItem}
      onScroll={wheel.scrlEvent}
      ref={l => (wheel.list = l)}
    />
  </node>
);

export default () => {
  const dlg = new FishExchangeSelectCityView();
  // Must come before the tree, because each Wheel takes its object from this array. The order is
  // province, city, district.
  dlg.scrollView = [0, 1, 2].map(() => new FishCityAddrScrol());
  return (
    <Dialog name="prefab_select_city_address" components={[dlg]} title="所在地区" size={[770, 540]} well={false}>
      {['省份', '城市', '区县'].map((title, i) => (
        <Wheel title={title} x={(i - 1) * 238} wheel={dlg.scrollView[i]} />
      ))}
      <YellowButton text="确认" y={-216} width={200} onClick={dlg.onClickConfirm} />
    </Dialog>
  );
};

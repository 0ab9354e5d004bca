import { Button, Sprite } from '#engine';
import { PiraTreCallView, type ShipSlot } from '#fish/View/Game/pirateTreasure/PiraTreCallView';
import { BlueButton, Caption, Heading, Icon, Plaque } from '#kit';

export default () => {
  const view = new PiraTreCallView();
  const card = (i: number) => {
    const slot = { captions: [] as ShipSlot['captions'] } as ShipSlot;
    view.slots.push(slot);
    return (
      <Button
        name={`ship${i}`}
        frame={`pirates/card_${i + 1}`}
        x={i ? 211 : -211}
        y={26}
        onClick={view.onClickSel}
        data={String(i)}
      >
        <Sprite frame={null} y={40} ref={s => (slot.icon = s)} />
        <Plaque text="" tone="blue" small width={210} y={194} caption={l => (slot.name = l)} />
        <Caption text="召唤消耗:" size={26} align="right" x={14} y={-120} ref={l => slot.captions.push(l)} />
        <Icon frame="common/propVORN/prop_sr_vorn" size={46} x={44} y={-120} />
        <Caption size={30} align="left" x={72} y={-120} ref={l => (slot.cost = l)} />
        <Sprite frame="kit/check_off" x={-64} y={-170} scale={1.3}>
          <Sprite name="mark" frame="kit/check_on" ref={s => (slot.mark = s.node)} />
        </Sprite>
        <Caption text="当前选择" size={26} x={20} y={-170} ref={l => slot.captions.push(l)} />
      </Button>
    );
  };
  return (
    <node name="prefab_pirTre_call_view" components={[view]}>
      {[0, 1].map(card)}
      <Heading align="left" x={-406} y={-222} ref={l => (view.score = l)} />
      <BlueButton text="规则说明" x={330} y={-222} onClick={view.onClickRule} />
    </node>
  );
};

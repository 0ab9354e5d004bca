/*
 * Fills the shared WarheadTrade frame with a QuickExchangeWarhead component and adds a check box,
 * which the component reaches through its toggle field.
 */
import { QuickExchangeWarhead } from '#fish/View/Warhead/QuickExchangeWarhead';
import { CheckBox } from '#kit';
import { WarheadTrade } from '../../room/warheadTrade.tsx';

export default () => {
  const dlg = new QuickExchangeWarhead();
  return (
    <WarheadTrade name="prefab_game_quick_exchange_dlg" dlg={dlg} title="快速兑换" yes="确认">
      <CheckBox name="check" text="今日不再提示" size={21} x={-200} y={-142} ref={t => (dlg.toggle = t)} />
    </WarheadTrade>
  );
};

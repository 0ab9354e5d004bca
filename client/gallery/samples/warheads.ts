import { isValid, type Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKEXCCFG } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { GameWarheadItem } from '#fish/View/Game/FunctionItem/GameWarheadItem';
import { Warhead } from '#fish/View/Game/Weapons/Warhead';
import { HallSynWarheadInfo } from '#fish/View/Warhead/HallSynWarheadInfo';
import { QuickExchangeWarhead } from '#fish/View/Warhead/QuickExchangeWarhead';
import { WarheadChooseDlg } from '#fish/View/Warhead/WarheadChooseDlg';
import { WarheadFragmentSyn } from '#fish/View/Warhead/WarheadFragmentSyn';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

const COSTS = [100, 500, 2500, 10_000];

/** A player who owns some of every weapon. */
const stocked = (show: (node: Node) => void) => (node: Node) =>
  GameConfig.init(() => {
    HallModel.setPlayerProp(AccountModel.myId, { whb: 17, whg: 2, whe: 1680, pwg: 125, pwd: 4 });
    HallModel.warheadEneryCfg = { count: 1680, list: COSTS.map((use, fid) => ({ use, fid })) };
    HallModel.warheadSynCfg = { pwg: { award: null, fid: 1, own: 125, use: 10 }, pwd: { award: null, fid: 2, own: 4, use: 10 } };
    HallModel.WarheadExchangeInfo = { ec: 0, exc_cfg: [Object.assign(new KKEXCCFG(), { product_id: 4107, price_amount: 5 })] };
    if (isValid(node)) show(node);
  });

export default {
  'game/prefabVORN/prefab_game_warhead_item': stocked(node => node.get(GameWarheadItem)!.onClickItem()),
  'game/prefabVORN/prefab_N_bomb': stocked(node => node.get(Warhead)!.changeWarhead(3)),
  'game/prefabVORN/warhead/prefab_warhead_energy_compound_dlg': {
    some: stocked(node => node.get(WarheadChooseDlg)!.refreshView({ list: COSTS, count: 1680 })),
    none: stocked(node => node.get(WarheadChooseDlg)!.refreshView({ list: COSTS, count: 40 })),
  },
  'game/prefabVORN/warhead/prefab_game_warhead_syn_dlg': stocked(node =>
    node.get(WarheadFragmentSyn)!.refreshView({ index: 1, myCount: 1680, whKey: 'whs' }),
  ),
  'game/prefabVORN/warhead/prefab_game_quick_exchange_dlg': stocked(node => node.get(QuickExchangeWarhead)!.refreshView(4107)),
  'prefab/hall/prefab_hall_syn_warhead_info': {
    enough: stocked(node => node.get(HallSynWarheadInfo)!.refreshView(1107)),
    short: stocked(node => node.get(HallSynWarheadInfo)!.refreshView(1108)),
  },
} satisfies Samples;

/*
 * Asks a player short of shells to go and exchange for some. The confirm button calls the notice
 * component, which shares its node with a BaseDialog.
 */
import { GameConchNotEnough } from '#fish/View/Game/Tips/GameConchNotEnough';
import { ConfirmDialog } from '#kit';
import { BaseDialog } from '#main/Common/BaseDialog';

export default () => {
  const notice = new GameConchNotEnough();
  return (
    <ConfirmDialog
      name="prefab_conch_not_enough_tip_dlg"
      components={[new BaseDialog(), notice]}
      title="贝壳不足"
      text={'贝壳不足，充值兑换贝壳吧！\n(捕鱼也可以获得贝壳哦)'}
      lines={2}
      yes="去兑换"
      onYes={notice.onClickExchange}
    />
  );
};

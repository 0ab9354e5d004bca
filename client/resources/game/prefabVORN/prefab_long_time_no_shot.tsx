/*
 * Builds the notice that the player was removed from the table after ten minutes without a shot;
 * its one handler closes it.
 */
import { GameLongTimeNoShot } from '#fish/View/Game/Tips/GameLongTimeNoShot';
import { ConfirmDialog } from '#kit';

export default () => {
  const dlg = new GameLongTimeNoShot();
  return (
    <ConfirmDialog
      name="prefab_long_time_no_shot"
      components={[dlg]}
      title="休息一会吧"
      text={'您已经10分钟没有发子弹啦，被请出本桌\n<color=#1270D4>(温馨提示：劳逸结合，休息会再来!)</color>'}
      rich
      lines={2}
      yes="再来呦"
      onYes={dlg.onClose}
    />
  );
};

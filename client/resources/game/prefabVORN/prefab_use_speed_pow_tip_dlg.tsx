/*
 * Fills the shared `SpeedNotice` with its texts and a new `GameUseScPowTip` for each build.
 */
import { GameUseScPowTip } from '#fish/View/Game/Tips/GameUseScPowTip';
import { SpeedNotice } from '../effects/speedNotice.tsx';

export default () => (
  <SpeedNotice
    name="prefab_use_speed_pow_tip_dlg"
    dialog={new GameUseScPowTip()}
    text="您的炮台已开启威力状态,使用狂暴技能会使您的消耗成倍增长,是否继续?"
    check="今天不再提示"
  />
);

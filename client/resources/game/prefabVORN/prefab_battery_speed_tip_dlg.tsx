/*
 * Asks whether to go on with the turret's costlier state, through the shared SpeedNotice layout
 * with a GameBatterySpeedTip behind it.
 */
import { GameBatterySpeedTip } from '#fish/View/Game/Tips/GameBatterySpeedTip';
import { SpeedNotice } from '../effects/speedNotice.tsx';

export default () => (
  <SpeedNotice
    name="prefab_battery_speed_tip_dlg"
    dialog={new GameBatterySpeedTip()}
    text="您的炮台已开启狂暴状态,在该状态下会增加您的消耗是否继续?(增加消耗的同时会激活炮台对应属性)"
    check="以后不再提醒"
  />
);

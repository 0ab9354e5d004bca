/*
 * Lets the player choose with a slider how many beans to change into coins before a game starts.
 * ExchangeChip holds both amounts, the slider, the start button and a hint, and gets the slider's
 * changes and the button's click.
 */
import { Align, Sprite } from '#engine';
import { ExchangeChip } from '#fish/View/Game/Tips/ExchangeChip';
import { Body, Icon, KitSlider, Light, Note, Num, Panel, Shade, YellowButton } from '#kit';

export default () => {
  // Made before the tree, since the refs write into it and the two money bars take their label
  // types from its fields.
  const exchange = new ExchangeChip();
  // The slider starts at progress 1, the end marked as the maximum. It is 400 wide, so its ends
  // are at -200 and 200, where the two notes stand. The guide tip starts inactive and stays hidden
  // until it is switched on through newPlayerGuideTip.
  return (
    <Align fill name="prefab_change_chip" components={[exchange]}>
      <Shade opacity={153} />
      <Panel size={[620, 400]} title="兑换鱼币" y={-10}>
        {[
          { x: -150, icon: 'icon/bean', ref: (l: typeof exchange.exBean) => (exchange.exBean = l) },
          { x: 150, icon: 'icon/coin', ref: (l: typeof exchange.exChip) => (exchange.exChip = l) },
        ].map(({ x, icon, ref }) => (
          <Sprite frame="kit/money_bar" x={x} y={90} width={220} height={46}>
            <Icon frame={icon} size={58} x={-98} />
            <Num text="0" x={14} ref={ref} />
          </Sprite>
        ))}
        <Sprite frame="kit/arrow_right" y={90} scale={0.9} />
        <KitSlider
          name="slider"
          y={18}
          width={400}
          progress={1}
          onChange={exchange.sliderEvent}
          ref={s => (exchange.exSlider = s)}
        />
        <Note text="最小携带" x={-200} y={-16} />
        <Note text="最大携带" x={200} y={-16} />
        <Body text="温馨提示：退出游戏时会将鱼币自动转换为游戏豆" y={-58} size={20} />
        <YellowButton
          name="btn_start_game"
          text="开始游戏"
          y={-124}
          width={210}
          height={60}
          onClick={exchange.onClickStart}
          ref={b => (exchange.exBtn = b)}
        />
        <node name="guideTip" y={-246} active={false} ref={n => (exchange.newPlayerGuideTip = n)}>
          <Sprite frame="kit/prompt" width={620} height={76} />
          <Light text="离开时会自动转换为游戏豆" y={15} size={24} />
          <Light text="(系统不会收取任何手续费)" y={-16} size={20} fill={0xffe27a} />
        </node>
      </Panel>
    </Align>
  );
};

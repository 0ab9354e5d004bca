import { Layout } from '#engine';
import { LuckDrawCoinNotEnough } from '#fish/View/LuckDraw/hindrances';
import { Body, CheckBox, Dialog, GreenButton, Heading, Icon, YellowButton } from '#kit';
import { propPicture } from '../../fortune/parts.tsx';

export default () => {
  const dlg = new LuckDrawCoinNotEnough();
  return (
    <Dialog name="prefab_Luck_coin_not_enought_dlg" components={[dlg]} title="兑换提示" size={[580, 330]}>
      <Body text="幸运币不足，使用Tamsu币购买并进行抽奖" y={76} size={23} />
      <Layout y={20} gap={6}>
        <Icon frame="common/iconVORN/icon_money_vorn" size={44} />
        <Heading fill={0xe8640a} ref={l => (dlg.priceLabel = l)} />
        <Body text="兑换" size={23} />
        <Icon frame={propPicture('lc')} size={44} />
        <Heading fill={0xe8640a} ref={l => (dlg.countLabel = l)} />
        <Body text="幸运币" size={23} />
      </Layout>
      <CheckBox name="today" text="今天不再提示" x={-60} y={-36} ref={t => (dlg.todayToggle = t)} />
      <GreenButton text="获取方式" x={-104} y={-98} onClick={dlg.onClickGetWay} />
      <YellowButton text="确 认" x={104} y={-98} onClick={dlg.onConfrim} />
    </Dialog>
  );
};

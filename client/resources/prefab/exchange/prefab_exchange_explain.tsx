/*
 * Builds a dialog of fixed text that explains exchange cards; it needs no component of its own, so
 * a plain BaseDialog is enough.
 */
import { Body, Dialog, Note } from '#kit';
import { BaseDialog } from '#main/Common/BaseDialog';

const LINES = ['每个商品拥有各自的专属兑换卡', '限时奖励的商品需要专属兑换卡兑换', '专属兑换卡会通过活动等方式产出'];

export default () => (
  <Dialog name="prefab_exchange_explain" components={[new BaseDialog()]} title="兑换卡说明" size={[560, 290]}>
    {LINES.map((text, i) => (
      <Body text={text} size={23} y={52 - i * 42} />
    ))}
    <Note text="（活动定期开放，参与活动有机会赢取奖励）" size={21} y={-78} />
  </Dialog>
);

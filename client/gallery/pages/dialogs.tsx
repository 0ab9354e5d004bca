/*
 * Lays out a mail box, a sign-up form, a confirmation, a band of awards and a prompt over one
 * darkened sea, filled with fixed sample texts. The first three each get a `Dialog` component of
 * their own, passed in as `on`. Its handlers are empty, so the page is for judging looks and not
 * behaviour.
 */
import { Align, Component, Sprite } from '#engine';
import {
  AwardBand,
  AwardCell,
  BlueButton,
  ConfirmDialog,
  Dot,
  Field,
  FormDialog,
  GreyButton,
  IconRow,
  Light,
  Shade,
  TabbedDialog,
  YellowButton,
} from '#kit';

/** Five dialogs on one page, to check the dialog components. */
class Dialog extends Component {
  onClose(): void {}
  onTap(): void {}
}

/**
 * Shared by the buttons in the mail rows. It is spread last there, so it would win over a size
 * given before it.
 */
const claim = { width: 112, height: 50, size: 23 };

/**
 * The rows are 82 apart, at 123, 41, -41 and -123, which keeps the four symmetric about the
 * dialog's centre. A fifth row would need new heights for the others.
 */
const Mail = ({ on }: { on: Dialog }) => (
  <TabbedDialog
    components={[on]}
    title="邮件"
    shade={0}
    texts={['系统邮件', '活动奖励', '好友赠送', '游戏公告']}
    x={-260}
    y={100}
    tabs={([, second]) => second.setRedRotVisible(true)}
  >
    <Dot count={2} x={-274} y={166} />
    <IconRow selected icon="icon/gift" title="每日登录奖励" note="今天 09:00" y={123}>
      <YellowButton text="领取" {...claim} />
    </IconRow>
    <IconRow icon="icon/rank" title="排行榜第3名奖励" note="昨天 21:30" y={41}>
      <YellowButton text="领取" {...claim} />
    </IconRow>
    <IconRow icon="icon/bell" title="服务器维护补偿" note="7月12日" y={-41}>
      <BlueButton text="查看" {...claim} />
    </IconRow>
    <IconRow off icon="icon/mail" title="欢迎来到WexoKapro" note="7月10日" y={-123}>
      <GreyButton text="已领取" interactable={false} {...claim} />
    </IconRow>
  </TabbedDialog>
);

const Register = ({ on }: { on: Dialog }) => (
  <FormDialog
    components={[on]}
    title="注册账号"
    shade={0}
    check="同意[用户协议]"
    toggle={t => (t.checked = true)}
    yes="注 册"
    x={375}
    y={154}
  >
    <Field label="手机号" text="138 0000 8899" />
    <Field label="验证码" text="62" after={<BlueButton text="获取" width={122} height={50} size={23} />} />
    <Field label="密　码" placeholder="6-16位字母或数字" password />
  </FormDialog>
);

const Confirm = ({ on }: { on: Dialog }) => (
  <ConfirmDialog
    components={[on]}
    text="道具不足，是否使用贝壳购买"
    shade={0}
    check="今日不再提示"
    no="取 消"
    yes="确 认"
    x={375}
    y={-231}
  />
);

/**
 * The four cells stand 120 apart, from -180 to 180, so the row is symmetric about the band's
 * centre.
 */
const Awards = () => (
  <AwardBand width={716} x={-260} y={-240}>
    <AwardCell rarity="precious" picture="common/iconVORN/icon_coin_vorn" count="x2000" x={-180} />
    <AwardCell rarity="rare" picture="common/propVORN/prop_fc_vorn" count="x5" x={-60} />
    <AwardCell picture="common/iconVORN/icon_shell_vorn" count="x66" x={60} />
    <AwardCell rarity="precious" picture="icon/guns" count="3天" x={180} />
  </AwardBand>
);

/**
 * The shade comes after the water and before the dialogs, so it darkens the water alone. The
 * dialogs themselves pass `shade={0}`, which leaves this one as the page's common shade.
 */
export default () => (
  <Align fill>
    <Sprite frame="room/reef/water" width={1280} height={720} />
    <Shade opacity={150} />
    <Awards />
    <Mail on={new Dialog()} />
    <Register on={new Dialog()} />
    <Confirm on={new Dialog()} />
    <Sprite frame="kit/prompt" x={375} y={-51}>
      <Light stress text="炮台倍率达到[20]即可开启该功能" size={23} />
    </Sprite>
  </Align>
);

import { Button, type HandlersProp, Layout, type NodeProps, Sprite } from '#engine';
import type { LoginNoPrivacyLayer } from '#main/View/Login/LoginNoPrivacyLayer';
import { BlueButton, type ButtonTagProps, GreenButton, GreyButton, YellowButton } from './buttons.tsx';
import { Body, Light } from './text.tsx';

/** Components that only the login screens use. */

/** A row of buttons with all ways to log in that this build supports. */
export const LoginButtons = ({ on, y }: { on: LoginNoPrivacyLayer; y: number }) => {
  const way = (icon: string, data: string): ButtonTagProps => ({
    name: data,
    data,
    width: 236,
    height: 70,
    size: 28,
    onClick: on.onClickLogin,
    caption: label => (label.node.x = 26),
    children: <Sprite frame={`start/login_${icon}`} x={-78} y={3} width={54} height={54} />,
  });
  return (
    <Layout name="buttons" gap={18} y={y} ref={row => (on.btnLayout = row.node)}>
      <BlueButton text="游客登录" {...way('guest', 'guess')} ref={b => (on.guessBtn = b.node)} />
      <YellowButton text="通行证登录" {...way('account', 'tamsu')} ref={b => (on.tamSuBtn = b.node)} />
      <GreenButton text="微信登录" {...way('chat', 'wechat')} ref={b => (on.weChatBtn = b.node)} />
      <YellowButton text="一键登录" {...way('phone', 'customized')} ref={b => (on.customizedBtn = b.node)} />
      <GreyButton text="苹果登录" {...way('apple', 'apple')} ref={b => (on.appleBtn = b.node)} />
    </Layout>
  );
};

/** A text that can be tapped. */
export const TextLink = ({
  text,
  size = 19,
  light,
  ...props
}: NodeProps & { text: string; size?: number; light?: boolean; data?: string; onClick: HandlersProp }) => {
  const words = light ? (
    <Light text={text} size={size} fill={0xffe04a} />
  ) : (
    <Body text={text} size={size} fill={0x1270d4} underline />
  );
  return (
    <Button name="link" {...props} width={words.width} height={44}>
      {words}
    </Button>
  );
};

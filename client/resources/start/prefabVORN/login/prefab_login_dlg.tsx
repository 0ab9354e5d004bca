/*
 * Builds the full-window login layer with its login buttons and the agreement bar below them. The
 * whole layer goes to LoginButtons, while the bar uses the handlers for the tick and the links.
 * The three links share onClickRule and differ only in data, "0" to "2", so a new document needs
 * its own value there.
 */
import { Align, Button, Layout, Sprite } from '#engine';
import { Light } from '#kit';
import { LoginLayer } from '#main/View/Login/LoginLayer';
import { LoginButtons, TextLink } from '../../../kit/login.tsx';

export default () => {
  const layer = new LoginLayer();
  return (
    <Align fill name="prefab_login_dlg" components={[layer]}>
      <LoginButtons on={layer} y={-207} />
      <Sprite name="agreement" frame="kit/inset" y={-267} width={1170} height={38} ref={s => (layer.hitDownBg = s.node)}>
        <Layout gap={4}>
          <Button name="agree" width={56} height={56} onClick={layer.onClickAgree}>
            <Sprite frame="kit/check_off" />
            <Sprite name="tick" frame="kit/check_on" ref={s => (layer.selectFlag = s.node)} />
          </Button>
          <Light text="我已详细阅读并同意" size={19} />
          <TextLink light text="《Wexo游戏隐私保护指引》" data="0" onClick={layer.onClickRule} />
          <Light text="、" size={19} />
          <TextLink light text="《Wexo游戏用户服务协议》" data="1" onClick={layer.onClickRule} />
          <Light text="、" size={19} />
          <TextLink light text="《Wexo游戏未成年人隐私保护指引》" data="2" onClick={layer.onClickRule} />
        </Layout>
      </Sprite>
    </Align>
  );
};

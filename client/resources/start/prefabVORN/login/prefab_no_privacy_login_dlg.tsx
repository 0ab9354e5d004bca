import { Align } from '#engine';
import { LoginNoPrivacyLayer } from '#main/View/Login/LoginNoPrivacyLayer';
import { LoginButtons } from '../../../kit/login';

export default () => {
  const layer = new LoginNoPrivacyLayer();
  return (
    <Align fill name="prefab_no_privacy_login_dlg" components={[layer]}>
      <LoginButtons on={layer} y={-236} />
    </Align>
  );
};

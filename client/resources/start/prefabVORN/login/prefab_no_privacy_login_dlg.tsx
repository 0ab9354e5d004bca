/*
 * Builds the login layer without an agreement bar.
 */
import { Align } from '#engine';
import { Shade } from '#kit';
import { LoginNoPrivacyLayer } from '#main/View/Login/LoginNoPrivacyLayer';
import { LoginButtons } from '../../../kit/login.tsx';

export default () => {
  const layer = new LoginNoPrivacyLayer();
  // The assignment inside the tree both stores the inactive shade in the layer and renders it,
  // behind the buttons.
  return (
    <Align fill name="prefab_no_privacy_login_dlg" components={[layer]}>
      {(layer.shade = <Shade opacity={200} active={false} />)}
      <LoginButtons on={layer} y={-236} />
    </Align>
  );
};

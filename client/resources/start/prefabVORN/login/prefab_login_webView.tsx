import { Align, Sprite, view, WebView } from '#engine';
import { CloseButton, Light } from '#kit';
import { LoginWebView } from '#main/View/Login/LoginWebView';

export default () => {
  const dlg = new LoginWebView();
  dlg.needEnterAnim = false;
  dlg.touchBlankClose = false;
  return (
    <Align fill name="prefab_login_webView" components={[dlg]}>
      <node name="page" x={view.width} ref={n => (dlg.webViewNode = n)}>
        <Sprite name="bg" frame="kit/night" width={view.width} height={view.height} />
        <Sprite name="icon" frame="icon/helm" width={84} height={84} y={40} />
        <Light name="txt" text="客官稍等，精彩内容马上就来..." y={-40} size={24} />
        <WebView name="web" width={view.width} height={view.height} opacity={0} ref={w => (dlg.webView = w)} />
        <CloseButton name="returnBtn" x={view.width / 2 - 50} y={view.height / 2 - 50} onClick={dlg.onClose} />
      </node>
    </Align>
  );
};

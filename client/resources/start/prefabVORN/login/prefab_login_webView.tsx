/*
 * Builds a full-window page with a waiting text behind a web view. The page node starts one page
 * width to the right, and the web view starts with opacity 0, so the text is not covered by it.
 */
import { Align, Sprite, WebView } from '#engine';
import { CloseButton, Light } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';
import { LoginWebView } from '#main/View/Login/LoginWebView';

export default () => {
  const dlg = new LoginWebView();
  dlg.needEnterAnim = false;
  dlg.touchBlankClose = false;
  // the dialog is scaled down on narrow screens, but the page has to cover the whole window
  const width = WindowUtil.DEVICE_W / WindowUtil.SCALE_FIT;
  // Dividing undoes the scale: a height of 720 at scale 0.8 needs 900 units here.
  const height = WindowUtil.DEVICE_H / WindowUtil.SCALE_FIT;
  return (
    <Align fill name="prefab_login_webView" components={[dlg]}>
      <node name="page" x={width} ref={n => (dlg.webViewNode = n)}>
        <Sprite name="bg" frame="kit/night" width={width} height={height} />
        <Sprite name="icon" frame="icon/helm" width={84} height={84} y={40} />
        <Light name="txt" text="客官稍等，精彩内容马上就来..." y={-40} size={24} />
        <WebView name="web" width={width} height={height} opacity={0} ref={w => (dlg.webView = w)} />
        <CloseButton name="returnBtn" x={width / 2 - 50} y={height / 2 - 50} onClick={dlg.onClose} />
      </node>
    </Align>
  );
};

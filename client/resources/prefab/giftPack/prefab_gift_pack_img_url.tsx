/*
 * Builds a full-screen popup that pages through picture posters, each a button that calls
 * dlg.onClickPay. The loading text lies on the panel under the pages.
 */
import { Align, Button, Sprite } from '#engine';
import { ImgUrlGiftPack } from '#fish/View/Hall/GiftPack/ImgUrlGiftPack';
import { CloseButton, Light, Shade } from '#kit';
import { Pages } from './parts.tsx';

const POSTER = { width: 900, height: 510 };

export default () => {
  const dlg = new ImgUrlGiftPack();
  // A factory, so that each page gets a new button. The panel behind is 948 by 558, a border of 24
  // around the poster.
  dlg.page = () => <Button name="urlButton" {...POSTER} fixedSize onClick={dlg.onClickPay} />;
  return (
    <Align fill name="prefab_gift_pack_img_url" components={[dlg]}>
      <Shade opacity={153} />
      <node {...POSTER} ref={n => (dlg.container = n)}>
        <Sprite frame="kit/panel" width={POSTER.width + 48} height={POSTER.height + 48}>
          <Light text="加载中..." />
        </Sprite>
        <Pages dlg={dlg} {...POSTER} />
        <CloseButton name="close" x={438} y={245} onClick={dlg.onClose} />
      </node>
    </Align>
  );
};

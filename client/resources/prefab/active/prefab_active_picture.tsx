/*
 * Makes a page-sized picture that works as one button. The sprite has no frame here; the page
 * component receives it and handles the press.
 */
import { Button, Sprite } from '#engine';
import { ActivePicture } from '#fish/View/Active/ActivePicture';
import { PAGE } from '../../active/parts.tsx';

export default () => {
  const page = new ActivePicture();
  return (
    <Button name="prefab_active_picture" {...PAGE} components={[page]} onClick={page.onclick}>
      <Sprite {...PAGE} ref={s => (page.sprite = s)} />
    </Button>
  );
};

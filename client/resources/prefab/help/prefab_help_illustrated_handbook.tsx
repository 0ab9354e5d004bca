import { Button, Layout, List, Sprite } from '#engine';
import { HelpBookItem } from '#fish/View/Game/Help/HelpBookItem';
import { HelpBookItemTitle } from '#fish/View/Game/Help/HelpBookItemTitle';
import { HelpIllustratedHandBook } from '#fish/View/Game/Help/HelpIllustratedHandBook';
import { Icon, Plaque } from '#kit';
import FishItem from './prefab_help_fish_item.tsx';

const [WIDTH, HEIGHT] = [850, 512];

const Title = () => {
  const item = new HelpBookItemTitle();
  return (
    <Button name="title" width={320} height={61} press="scale" onClick={item.onClick} components={[item]}>
      <Plaque text="黄金鱼王" tone="blue" small caption={l => (item.title = l)} />
      <Sprite frame="kit/ring_green" width={40} height={40} x={150}>
        <Icon frame="icon/question" size={26} />
      </Sprite>
    </Button>
  );
};

const Item = () => {
  const item = new HelpBookItem();
  item.title = Title;
  item.fishItem = FishItem;
  return <Layout name="HelpBookItem" gap={4} components={[item]} />;
};

/** The explanation of a fish. Its height depends on the text. */
const Tip = () => {
  const lines = Object.assign(new Layout(), { flow: 'down', gap: 2, margin: [0, 22, 0, 26] });
  return <Sprite name="tip" frame="room/drawer" width={780} anchorY={0} components={[lines]} />;
};

export default () => {
  const book = new HelpIllustratedHandBook();
  book.kindTipPrefab = Tip;
  return (
    <node name="prefab_help_illustrated_handbook" width={WIDTH} height={HEIGHT} components={[book]}>
      <List width={WIDTH} height={HEIGHT} row={Item} onRender={book.updateItem} ref={l => (book.list = l)} />
    </node>
  );
};

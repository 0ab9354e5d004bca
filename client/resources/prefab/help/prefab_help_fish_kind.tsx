/*
 * Builds one group of fish in the help pages: a title strip with a help button above a grid.
 */
import { Layout } from '#engine';
import { HelpFishKind } from '#fish/View/Game/Help/HelpFishKind';
import { Plaque, RoundButton } from '#kit';
import FishItem from './prefab_help_fish_item.tsx';

export default () => {
  const kind = new HelpFishKind();
  // The view fills the grid with these cards. Five of 162 with gaps of 4 take 826 of the 850
  // width.
  kind.fishItemPrefab = FishItem;
  return (
    <Layout name="prefab_help_fish_kind" flow="down" gap={6} components={[kind]}>
      <node width={850} height={61}>
        <Plaque text="" tone="blue" small caption={l => (kind.title = l)} />
        <RoundButton name="help" icon="icon/question" r={24} x={154} onClick={kind.onHelpBtnClick} />
      </node>
      <Layout flow="grid" columns={5} gap={4} ref={l => (kind.container = l.node)} />
    </Layout>
  );
};

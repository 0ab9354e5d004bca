/*
 * Builds one fish card for the help pages, with picture, name and a score tag that can be hidden
 * as a whole through scoreBg.
 */
import { Layout, Sprite } from '#engine';
import { HelpFishItem } from '#fish/View/Game/Help/HelpFishItem';
import { Body, Num, Row } from '#kit';

export default () => {
  const item = new HelpFishItem();
  // The scale of 1.2 sits on a parent node, so a scale set on the icon multiplies it.
  return (
    <node name="prefab_help_fish_item" width={162} height={180} components={[item]}>
      <Row width={156} height={168}>
        <node y={8} scale={1.2}>
          <Sprite name="icon" ref={s => (item.icon = s)} />
        </node>
        <Body name="name" y={-56} width={144} height={32} overflow="shrink" ref={l => (item.fishName = l)} />
        <Sprite frame="kit/tag_red" x={-42} y={66} width={86} height={36} ref={s => (item.scoreBg = s.node)}>
          <Layout gap={0} x={-5}>
            <Num name="score" text="0" size={20} ref={l => (item.fishScore = l)} />
            <Num text="倍" size={20} />
          </Layout>
        </Sprite>
      </Row>
    </node>
  );
};

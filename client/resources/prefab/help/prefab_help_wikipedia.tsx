import { Layout, ScrollView } from '#engine';
import { IconRow } from '#kit';
import props from '../../common/dataVORN/fishProp.json';

/** Props that players find in a room. */
const THINGS = ['c', 'b', 'o', 'ac', 'fc', 'cc', 'sc', 'whb', 'st', 'sr', 'cbp', 'ec'];

/** Explains the props on one long page. */
export default () => (
  <ScrollView
    name="prefab_help_wikipedia"
    width={850}
    height={512}
    content={
      <Layout name="FishHelp_prop_des_vorn" flow="down" gap={4} margin={[0, 6, 0, 6]} width={850}>
        {THINGS.flatMap(key => props.find(prop => prop.key === key) ?? []).map(({ name, des, res }) => (
          <IconRow icon={res?.replace('.png', '')} title={name} note={des} width={826} line={l => (l.size = 22)} />
        ))}
      </Layout>
    }
  />
);

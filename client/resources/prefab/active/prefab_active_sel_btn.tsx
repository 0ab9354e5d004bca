/*
 * Builds a tab button and hands it to the label component on its root.
 */
import { ActiveLabelBtn } from '#fish/View/Active/ActiveLabelBtn';
import { TabButton } from '#kit';

export default () => {
  const title = new ActiveLabelBtn();
  const row = (
    <node name="prefab_active_sel_btn" width={230} height={81} components={[title]}>
      <TabButton width={204} height={68} y={-2} size={27} ref={b => (title.button = b)} />
    </node>
  );
  // This has to follow the markup, because title.button is filled by the TabButton's ref.
  Object.assign(title.button.tagIcon.node, { x: -78, y: 28, scale: 0.8 });
  return row;
};

/*
 * Builds a prompt bar with a tip and a time side by side; the Layout keeps them 14 apart when the
 * length of either text changes.
 */
import { Layout, Sprite } from '#engine';
import { PromptTimeTextBar } from '#fish/Common/PromptTimeTextBar';
import { Light } from '#kit';

export default () => {
  const bar = new PromptTimeTextBar();
  return (
    <node name="prefab_time_prompt_text_bar" components={[bar]}>
      <Sprite frame="kit/prompt" width={760} height={56} />
      <Layout gap={14}>
        <Light name="tip" size={23} fill={0xffffff} ref={l => (bar.lblTip = l)} />
        <Light name="time" size={26} fill={0xffe04a} ref={l => (bar.lblTime = l)} />
      </Layout>
    </node>
  );
};

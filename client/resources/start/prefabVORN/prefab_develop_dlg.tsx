/*
 * Builds the developer window for changing the host, versions and channel and for reading the
 * current real-name settings. Three tables produce the inputs, host buttons and read-only facts.
 * The refs store the inputs and facts in the component under the names from the tables, and shared
 * handlers receive the data strings.
 */
import { DevelopDlg } from '#fish/DevelopDlg';
import { BlueButton, Body, Dialog, GreenButton, InputField, RedButton, Switch, YellowButton } from '#kit';

/**
 * Pairs the field of the component with the data sent to inputEnd; they differ for
 * private_version. The const assertion is needed for dlg[field], which would not type-check with a
 * plain string.
 */
const FIELDS = [
  ['host', 'host'],
  ['client_version', 'client_version'],
  ['scripts_version', 'scripts_version'],
  ['private_version', 'private'],
  ['channel', 'channel'],
] as const;
const HOSTS = { inner_host: '内网', out_host: '外网', artificial: '仿真' };
const FACTS = [
  ['force_realname_sdk:', 'forceRealName'],
  ['old_realname_level:', 'oldRealNameLevel'],
  ['new_realname_level:', 'newRealNameLevel'],
] as const;

/**
 * Rows go down in steps of 64: row 0 is at 166 and row 4 at -90. The facts start at row 2, below
 * the host buttons and the review switch.
 */
const lineY = (i: number) => 166 - 64 * i;
const Name = ({ text, x, at }: { text: string; x: number; at: number }) => (
  <Body text={text} font="font/plain" size={21} x={x} y={lineY(at)} align="right" />
);

export default () => {
  const dlg = new DevelopDlg();
  return (
    <Dialog name="prefab_develop_dlg" components={[dlg]} title="开发者" titleTone="blue" size={[1000, 520]} close={false}>
      {FIELDS.map(([field, data], i) => (
        <node>
          <Name text={`${field}:`} x={-290} at={i} />
          <InputField
            name={field}
            data={data}
            x={i ? -140 : -90}
            y={lineY(i)}
            width={i ? 280 : 380}
            placeholder="0.0.0"
            onEnded={dlg.inputEnd}
            ref={box => (dlg[field] = box)}
          />
        </node>
      ))}
      {Object.entries(HOSTS).map(([data, text], i) => (
        <BlueButton text={text} data={data} x={170 + 112 * i} y={lineY(0)} width={100} height={46} onClick={dlg.btnClick} />
      ))}
      <Name text="review:" x={310} at={1} />
      <Switch name="review" data="review" x={370} y={lineY(1)} onChange={dlg.inputEnd} ref={t => (dlg.review = t)} />
      {FACTS.map(([text, field], i) => (
        <node>
          <Name text={text} x={310} at={i + 2} />
          <Body x={328} y={lineY(i + 2)} size={23} align="left" fill={0x1270d4} ref={l => (dlg[field] = l)} />
        </node>
      ))}
      <GreenButton text="关闭窗口" x={-230} y={-178} width={190} onClick={dlg.onClose} />
      <RedButton text="恢复默认" data="recover" y={-178} width={190} onClick={dlg.btnClick} />
      <YellowButton
        text="确认修改"
        data="change"
        x={230}
        y={-178}
        width={190}
        onClick={dlg.btnClick}
        ref={b => (dlg.okBtn = b)}
      />
    </Dialog>
  );
};

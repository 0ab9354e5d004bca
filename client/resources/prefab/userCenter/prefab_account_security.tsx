/*
 * Builds the account security page: a star rating above rows for user name, phone, email, password
 * and real name. AccountSafe gets the value labels, links, buttons and stars through refs and
 * assignments within the JSX. Alternatives such as bind and change are both created, so the page
 * object can choose which to show.
 */
import { type NodeProps, Sprite, toNodes } from '#engine';
import { AccountSafe } from '#fish/View/Hall/UserCenter/AccountSafe';
import { BlueButton, Body, Heading, Icon, Row, YellowButton } from '#kit';
import { FieldName, RealNameRow } from '../../hall/userCenter.tsx';
import { TextLink } from '../../kit/login.tsx';

/**
 * NAME is the x of the captions, VALUE that of the values. Ground is placed inside a node at NAME,
 * so its own x of -NAME cancels the shift and centres the row at 0.
 */
const [NAME, VALUE] = [-260, -150];
/**
 * Rows are 71 apart from the top: row 0 is at 108, row 4 at -176.
 */
const lineY = (i: number) => 108 - 71 * i;

/** The background of a row. */
const Ground = ({ icon }: { icon: string }) => (
  <Row x={-NAME} width={668} height={62}>
    <Icon frame={`icon/${icon}`} size={50} x={-298} y={1} />
  </Row>
);
/**
 * The children stay outside the node shifted by NAME, so they are placed in page coordinates and
 * can use VALUE directly.
 */
const Line = ({ icon, text, at, children }: NodeProps & { icon: string; text: string; at: number }) => (
  <node y={lineY(at)}>
    <node x={NAME}>
      <Ground icon={icon} />
      <FieldName text={text} />
    </node>
    {toNodes(children)}
  </node>
);

export default () => {
  const page = new AccountSafe();
  const value = { x: VALUE, size: 23, align: 'left', width: 340, height: 40, overflow: 'shrink' } as const;
  // Some links override this x by naming it after the spread, where the later value wins: -98
  // instead of -84.
  const link = { x: VALUE + 66, size: 23 };
  // The code is both the index in bindBtns and the data menuClick gets: 0 and 1 for the phone, 2
  // and 3 for the email. Buttons of a pair share one place, so show one at a time.
  const binding = (code: number) =>
    ({ name: `binding${code}`, x: 264, width: 112, height: 46, data: String(code), onClick: page.menuClick }) as const;
  // RealNameRow starts at NAME, so its value offset is VALUE - NAME = 110, which lines it up with
  // the values above.
  return (
    <node name="prefab_account_security" components={[page]}>
      <Icon frame="icon/shield" size={64} x={-298} y={180} />
      <Heading text="安全等级" x={NAME} y={180} align="left" />
      {[0, 1, 2, 3, 4].map(i => (
        <Sprite frame="account/star_off" x={-106 + 56 * i} y={182}>
          <Sprite name="star" frame="account/star" ref={s => page.stars.push(s.node)} />
        </Sprite>
      ))}
      <Line at={0} icon="player" text="用户名:">
        <Body {...value} ref={l => (page.userName = l)} />
        {(page.upgradeLink = <TextLink text="账号升级>" {...link} x={VALUE + 52} onClick={page.onClickUserName} />)}
        {(page.nameLink = <TextLink text="修改用户名>" {...link} onClick={page.onClickUserName} />)}
      </Line>
      <Line at={1} icon="phone" text="手机号:">
        <Body {...value} ref={l => (page.mobile = l)} />
        {(page.bindBtns[0] = <YellowButton text="绑定" {...binding(0)} />)}
        {(page.bindBtns[1] = <BlueButton text="更换" {...binding(1)} />)}
      </Line>
      <Line at={2} icon="email" text="邮 箱:">
        <Body {...value} ref={l => (page.email = l)} />
        {(page.bindBtns[2] = <YellowButton text="绑定" {...binding(2)} />)}
        {(page.bindBtns[3] = <BlueButton text="解绑" {...binding(3)} />)}
      </Line>
      <Line at={3} icon="password" text="密 码:">
        <TextLink text="更换密码>" {...link} x={VALUE + 52} onClick={page.onClickPassword} />
      </Line>
      <RealNameRow x={NAME} y={lineY(4)} at={VALUE - NAME}>
        <Ground icon="identity" />
      </RealNameRow>
    </node>
  );
};

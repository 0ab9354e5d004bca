import { Sprite } from '#engine';
import { LabelButton } from '#fish/Common/Controls/LabelButton';
import { MailItem } from '#fish/View/Hall/Mail/MailItem';
import { TabButton } from '#kit';

export default () => {
  const item = new MailItem();
  const tab = <TabButton width={196} height={64} size={24} components={[item]} />;
  const { normalLabel, pressLabel } = tab.get(LabelButton)!;
  for (const label of [normalLabel, pressLabel]) label.node.x = 24;
  item.openIcon = tab.add(<Sprite frame="mail/open" x={-62} y={3} />);
  item.noOpenIcon = tab.add(<Sprite frame="mail/sealed" x={-62} y={3} />);
  return tab;
};

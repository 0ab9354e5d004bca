import { MailAwardItem } from '#fish/View/Hall/Mail/MailAwardItem';
import { PropCell } from '../../common/awards.tsx';

export default () => {
  const item = new MailAwardItem();
  return (
    <node name="prefab_mail_award_item" width={84} height={92} components={[item]}>
      <PropCell scale={0.78} ref={c => (item.cell = c)} />
    </node>
  );
};

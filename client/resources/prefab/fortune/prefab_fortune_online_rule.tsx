import { ScrollView } from '#engine';
import { FortuneOnlineRule } from '#fish/View/Fortune/Online/FortuneOnlineRule';
import { Dialog, Light, wellOf } from '#kit';
import { Plate } from '../../fortune/parts.tsx';

const SIZE: [number, number] = [820, 650];
const PAGE = { width: 724, height: 540 };

export default () => {
  const dlg = new FortuneOnlineRule();
  dlg.content = <node {...PAGE} anchorY={1} />;
  dlg.line = (text, isHeading) => (
    <Light
      text={text}
      font="font/plain"
      size={26}
      lineHeight={30}
      fill={isHeading ? 0xfff956 : 0xffffff}
      align="left"
      x={-PAGE.width / 2}
    />
  );
  const well = wellOf(SIZE);
  return (
    <Dialog name="prefab_fortune_online_rule" title="规则说明" size={SIZE} well={false} components={[dlg]}>
      <Plate {...well}>
        <ScrollView width={PAGE.width} height={well.height - 16} content={dlg.content} />
      </Plate>
    </Dialog>
  );
};

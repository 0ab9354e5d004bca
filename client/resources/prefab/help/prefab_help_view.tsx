import { HelpView } from '#fish/View/Game/Help/HelpView';
import { TabbedDialog } from '#kit';
import HandBook from './prefab_help_illustrated_handbook.tsx';
import Wikipedia from './prefab_help_wikipedia.tsx';

export default () => {
  const dlg = new HelpView();
  dlg.details = [Wikipedia, HandBook];
  return (
    <TabbedDialog
      name="prefab_help_view"
      components={[dlg]}
      title="帮助"
      size="L"
      texts={['百科', '图鉴']}
      tags={[1, 2]}
      onTab={dlg.onClickSelectButton}
      tabs={tabs => (dlg.tabBtns = tabs)}
    >
      <node name="detail" ref={n => (dlg.detailContainer = n)} />
    </TabbedDialog>
  );
};

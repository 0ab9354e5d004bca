/*
 * Builds a poster page with a rules button. The poster fills the page and is itself a button, so
 * the rules button comes after it as a sibling with its own handler. The poster's sprite has no
 * frame here.
 */
import { Button, Sprite } from '#engine';
import { ActiveOpenShell } from '#fish/View/Active/Shells/ActiveOpenShell';
import { PAGE, RuleButton } from '../../active/parts.tsx';

export default () => {
  const page = new ActiveOpenShell();
  return (
    <node name="prefab_open_shell" {...PAGE} components={[page]}>
      <Button name="poster" {...PAGE} onClick={page.onclick}>
        <Sprite {...PAGE} ref={s => (page.sprite = s)} />
      </Button>
      <RuleButton onClick={page.onClickRule} ref={n => (page.ruleBtn = n)} />
    </node>
  );
};

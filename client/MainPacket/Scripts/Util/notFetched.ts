import { code } from '#platform';
import { E_S_DOWNLOAD_FAILED } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { LOGIN_PREFAB } from '../Core/BaseRes.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';

/** Tells the player that something couldn't be loaded. Another tap tries again, but an incomplete script needs a restart. */
export function tellNotFetched(path: string): void {
  const prompt = () => dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: E_S_DOWNLOAD_FAILED });
  if (!code.isSpoiled() || path === LOGIN_PREFAB.COMMONTIP) prompt();
  else
    dispatchEvent(BaseEvent.NTF_SHOW_TIP, {
      text1: '资源下载失败',
      text2: '请检查您的网络后重新启动游戏',
      btnText: '重新启动',
      confirmCall: () => code.retry(prompt),
    });
}

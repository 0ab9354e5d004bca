import { code } from '#platform';
import { E_S_DOWNLOAD_FAILED } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { LOGIN_PREFAB } from '../Core/BaseRes.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';

/** Replaces a text that blames the network if the site has a newer build instead of the file. */
export const reasonOr = (text: string): string => (code.isOutdated() ? '游戏已更新，请重新启动' : text);

/** Tells the player that something couldn't be loaded. Another tap tries again, but an incomplete script needs a restart. */
export function tellNotFetched(path: string): void {
  const prompt = () => dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: reasonOr(E_S_DOWNLOAD_FAILED) });
  if (!code.isSpoiled() || path === LOGIN_PREFAB.COMMONTIP) prompt();
  else
    dispatchEvent(BaseEvent.NTF_SHOW_TIP, {
      text1: code.isOutdated() ? '游戏已更新' : '资源下载失败',
      text2: code.isOutdated() ? '请重新启动游戏' : '请检查您的网络后重新启动游戏',
      btnText: '重新启动',
      confirmCall: () => code.retry(prompt),
    });
}

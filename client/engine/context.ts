import type { Application } from 'pixi.js';
import { app } from '#platform/app';
import { code } from '#platform/code';
import { log } from '#platform/log';
import { fonts } from './fonts.ts';
import { present } from './frame.ts';
import { repaintTexts } from './label.ts';
import { Ticket } from './resources.ts';
import { timers } from './scheduler.ts';

/** Milliseconds until the player can start the game again. */
const PATIENCE = 5000;

const COVER =
  'position:fixed;inset:0;display:none;flex-direction:column;gap:1.2em;align-items:center;justify-content:center;background:#061A3D;color:#EAF7FF;z-index:35';
const BUTTON =
  'font:inherit;padding:.4em 1.4em .5em;border:0;border-radius:.8em;color:#fff;background:linear-gradient(#FFC928,#FF9D0A);text-shadow:0 0 .16em #8A3A06,0 0 .16em #8A3A06;box-shadow:0 0 0 .13em #0B2447,inset 0 -.2em 0 #B4560A';

/** Covers the page while the picture is lost. After some seconds, the player can start the game again. */
function coverPage(): { show(): void; hide(): void } {
  const cover = document.createElement('div');
  cover.textContent = '画面中断，正在恢复…';
  cover.style.cssText = `${COVER};font:22px ${fonts.own}`;
  const restart = document.createElement('button');
  restart.textContent = '重新启动';
  restart.style.cssText = BUTTON;
  const offer = (): void => cover.append(restart);
  restart.onclick = () => {
    restart.remove();
    void code.restart(offer);
  };
  document.body.append(cover);
  // the page with which the phone ends the game has its own restart
  app.onEnd(() => {
    cover.style.zIndex = '5';
  });
  let waiting = 0;
  return {
    show() {
      // the picture may be lost again before it is back
      if (cover.style.display === 'flex') return;
      cover.style.display = 'flex';
      waiting = timers.after(PATIENCE, offer);
    },
    hide() {
      cover.style.display = 'none';
      timers.stop(waiting);
      restart.remove();
    },
  };
}

/** Handles a lost WebGL context. Phones take it when they need memory. Most give it back later, but not all. */
export function watchContext({ canvas, renderer }: Application): void {
  const cover = coverPage();
  const changes = new Ticket();
  canvas.addEventListener('webglcontextlost', () => {
    log('screen: drawing context lost');
    changes.next();
    cover.show();
    app.setDrawn(false);
  });
  canvas.addEventListener('webglcontextrestored', async () => {
    log('screen: drawing context restored');
    const last = changes.next();
    // PixiJS still relies on the old bound textures, and would draw black
    renderer.resetState();
    // one after the other, because the phone is short of memory
    for (const page of [...present]) {
      await page.restore();
      // the context may have been lost again
      if (!last.current) return;
    }
    cover.hide();
    repaintTexts();
    app.setDrawn(true);
  });
}

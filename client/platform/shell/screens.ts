import { webAddress, withoutQuery } from '../address.ts';
import { log } from '../log.ts';
import { guard } from '../turn.ts';
import { POLICIES } from './policies.ts';
import type { Policy, Screens } from './simulated.ts';
import { LAUNCH, STYLE } from './style.ts';

type Child = Node | string;

function make<K extends keyof HTMLElementTagNameMap>(tag: K, className: string, ...children: Child[]): HTMLElementTagNameMap[K] {
  const element = document.createElement(tag);
  element.className = className;
  element.append(...children);
  return element;
}

/** The simulated phone's own pages, as HTML elements above the canvas. Styles and input of the game don't affect them. */
export function browserScreens(): Screens {
  const host = document.createElement('div');
  const root = host.attachShadow({ mode: 'open' });
  const style = document.createElement('style');
  style.textContent = STYLE;
  root.append(style);
  for (const type of INPUTS) host.addEventListener(type, event => event.stopPropagation());
  document.body.append(host);

  /** The back key presses the first button of the topmost page. The game doesn't get this key. */
  const goBack = (event: Event): void => {
    const first = [...root.querySelectorAll<HTMLElement>('.row > :first-child')].at(-1);
    if (first) event.stopImmediatePropagation();
    first?.click();
  };
  addEventListener('keydown', event => event.key === 'Escape' && !event.repeat && !event.isComposing && goBack(event), true);
  addEventListener('popstate', goBack, true);

  /** A page with a title and buttons. Each button closes the page, then calls its function. */
  const panel = (title: string, size: string, content: Child[], buttons: [label: string, colour: string, work: () => void][]) => {
    const row = make('div', 'row');
    const box = make('div', `panel ${size}`, make('h1', '', title), make('div', 'well', ...content), row);
    const cover = make('div', 'cover', box);
    for (const [label, colour, work] of buttons) {
      const button = make('button', colour, label);
      button.onclick = () => {
        cover.remove();
        guard(`shell.${title}`, work);
      };
      row.append(button);
    }
    root.append(cover);
  };

  const paragraphs = (which: Policy) => POLICIES[which].text.map(text => make('p', '', text));

  // created once, because without a network its picture couldn't be loaded again
  const launch = make('div', 'cover launch');
  launch.innerHTML = LAUNCH;
  let launching = false;

  const screens: Screens = {
    launch(shown) {
      if (shown === launching) return;
      launching = shown;
      launch.classList.toggle('gone', !shown);
      if (shown) root.prepend(launch);
      else setTimeout(() => launching || launch.remove(), 300);
    },

    consent(decided) {
      const lead = make('p', '', '进入游戏前，请阅读并同意以下用户服务协议和隐私保护指引。');
      const texts = (['agreement', 'privacy'] as const).flatMap(which => [
        make('h2', '', POLICIES[which].title),
        ...paragraphs(which),
      ]);
      const refuse = () =>
        panel(
          '温馨提示',
          'small',
          [make('p', 'centre', '同意用户服务协议和隐私保护指引后才能进入游戏。')],
          [['重新阅读', '', () => decided(false)]],
        );
      panel(
        '用户协议与隐私保护',
        '',
        [lead, ...texts],
        [
          ['不同意', 'green', refuse],
          ['同意', '', () => decided(true)],
        ],
      );
    },

    policy: which => panel(POLICIES[which].title, '', paragraphs(which), [['我知道了', '', () => {}]]),

    pay({ goods, count }, decided) {
      // the product code ends with the price
      const yuan = Number(goods.match(/\d+$/)?.[0]) * count;
      const line = yuan ? `订单金额：${yuan.toFixed(2)}元` : '支付此订单？';
      const note = make('p', 'centre note', '模拟支付，不会产生费用');
      panel(
        '确认支付',
        'small',
        [make('p', 'centre', line), note],
        [
          ['取消', 'green', () => decided(false)],
          ['支付', '', () => decided(true)],
        ],
      );
    },

    feedback(send) {
      const field = make('textarea', '');
      field.placeholder = '请描述您遇到的问题或建议';
      field.maxLength = 500;
      const thank = () => {
        if (!field.value.trim()) return;
        send(field.value.trim());
        panel('意见反馈', 'small', [make('p', 'centre', '已保存在本机，感谢您的反馈！')], [['确定', '', () => {}]]);
      };
      panel(
        '意见反馈',
        '',
        [field, make('p', 'note', '模拟客服，内容只保存在本机。联系我们请使用“设置—意见反馈”。')],
        [
          ['取消', 'green', () => {}],
          ['提交', '', thank],
        ],
      );
    },

    browse(address) {
      const full = webAddress(address);
      if (full) open(full, '_blank', 'noopener,noreferrer');
      else log(`shell.openURL: refused ${withoutQuery(address)}`);
    },

    ended(restart) {
      const again = make('div', 'again', make('p', 'centre', '游戏已退出'), make('button', '', '重新开始'));
      const cover = make('div', 'cover ended', again);
      cover.onclick = () => {
        cover.remove();
        restart();
      };
      root.append(cover);
    },
  };
  return screens;
}

/** Input events that must not reach the game. */
const INPUTS = [
  ...['pointerdown', 'pointermove', 'pointerup', 'pointercancel', 'touchstart', 'touchmove', 'touchend', 'touchcancel'],
  ...['mousedown', 'mousemove', 'mouseup', 'click', 'wheel', 'keydown', 'keyup'],
];

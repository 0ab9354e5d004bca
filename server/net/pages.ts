import { POLICIES } from '#platform/shell/policies';
import type { World } from '../world.ts';

/** Path of a Chinese font, for machines without one. */
export const FONT = '/page.ttf';

const STYLE = `
  @font-face { font-family: page; src: url(${FONT}) }
  body { margin: 0; min-height: 100vh; background: linear-gradient(#d8f1ff, #f5fbff 320px) no-repeat #f5fbff; color: #21405c; font: 16px/1.8 "PingFang SC", "Microsoft YaHei", "Noto Sans SC", page, sans-serif }
  main { max-width: 720px; margin: 0 auto; padding: 32px 20px 64px }
  h1 { color: #0b6fb8; font-size: 26px; text-align: center }
  h2 { color: #0b6fb8; font-size: 18px; margin: 28px 0 4px }
  p { margin: 6px 0 }
  form { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; background: #fff; border-radius: 12px; padding: 10px 14px; margin: 10px 0; box-shadow: 0 2px 8px #0b6fb81f }
  form span { flex: 1 1 100%; font-size: 14px }
  input { width: 130px; padding: 6px 8px; border: 1px solid #a9cfe8; border-radius: 8px; font: inherit; font-size: 14px }
  button { padding: 6px 16px; border: 0; border-radius: 99px; background: #ffb52e; color: #5a3200; font: inherit; font-weight: 600; cursor: pointer }`;

/** Returns the HTML of a page. `posted` contains the submitted form. */
export type Page = (world: World, query: URLSearchParams, posted?: URLSearchParams) => string;

/** Escapes a text for HTML. */
export const escaped = (text: string): string => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

/** After a click into a web page inside the game, the game gets no keys any more. So the page reports the back key. */
const ON_KEY = "if (event.key === 'Escape' && !event.isComposing) parent.postMessage('tamsu://back', '*')";

export const page = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN" onkeydown="${ON_KEY}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${STYLE}</style><main><h1>${title}</h1>${body}</main></html>`;

const paragraphs = (texts: string[]) => texts.map(text => `<p>${text}</p>`).join('');

/** An article with headings and paragraphs. */
const article = (title: string, parts: [string, ...string[]][]) =>
  page(title, parts.map(([heading, ...texts]) => `<h2>${heading}</h2>${paragraphs(texts)}`).join(''));

const policy = ({ title, text }: { title: string; text: string[] }) => page(title, paragraphs(text));

const REAL_NAME = article('实名认证说明', [
  ['为什么需要实名', '根据国家关于防止未成年人沉迷网络游戏的规定，玩家需要使用有效身份信息完成实名认证。'],
  ['体验时长', '未实名的账号每15天可以体验1小时，体验期间不能充值。'],
  ['年龄限制', '根据相关政策，未满18周岁的玩家无法进行游戏。'],
  ['信息安全', '姓名和身份证号仅用于认证，认证后我们只保留打码后的内容。'],
]);

const GROUP = article('官方玩家群', [
  ['一起出海', '在群里可以约队友、看活动预告，也可以把遇到的问题直接告诉我们。'],
  ['谨防受骗', '官方人员不会向您索要密码或验证码，也不会私下买卖游戏豆。'],
]);

export const PAGES: Record<string, string> = {
  '/privacy-policy.html': policy(POLICIES.privacy),
  '/contract.html': policy(POLICIES.agreement),
  '/privacy-guide-children.html': policy(POLICIES.children),
  '/group.html': GROUP,
  '/realnamepolicy': REAL_NAME,
};

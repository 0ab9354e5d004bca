/*
 * Builds the developer page as one HTML string from the features of the world. Each feature with
 * commands becomes a section, and each command becomes a form that posts to `/dev/` and its name.
 * The inline script filters the forms, fills in the selected player and shows the answer at the
 * bottom without leaving the page. Markup, style and script share the ids `search` and `user` and
 * the `output` element, so these have to be changed together.
 */
import type { World } from '../world.ts';
import type { Command } from './dev.ts';
import { escaped, FONT } from './pages.ts';

/** The developer page: a form for each command, with an index and a search field. */

const STYLE = `
  * { box-sizing: border-box }
  [hidden] { display: none !important }
  body { margin: 0; background: #eef7fd; color: #21405c; font: 15px/1.4 system-ui, "PingFang SC", "Noto Sans SC", page, sans-serif }
  @font-face { font-family: page; src: url(${FONT}) }
  header { position: sticky; top: 0; display: flex; flex-wrap: wrap; gap: 8px 20px; align-items: center; padding: 10px 20px; background: #0b6fb8; color: #fff }
  h1 { margin: 0; font-size: 20px }
  input { width: 90px; padding: 4px 8px; border: 1px solid #a9cfe8; border-radius: 8px; font: inherit }
  #search { flex: 1 1 200px; padding: 7px 12px }
  #user { width: 190px; padding: 7px 12px }
  .columns { display: flex; gap: 20px; max-width: 1200px; margin: 0 auto; padding: 0 20px 160px }
  nav { position: sticky; top: 56px; flex: 0 0 290px; align-self: start; max-height: calc(100vh - 56px); overflow: auto; padding: 18px 0; columns: 2 }
  nav a { display: block; padding: 4px 0; color: #0b6fb8; text-decoration: none }
  main { flex: 1; min-width: 0 }
  section { scroll-margin-top: 64px }
  h2 { margin: 18px 0 6px; color: #0b6fb8; font-size: 17px }
  form { display: grid; grid-template-columns: 160px 1fr; gap: 4px 14px; align-items: center; margin: 4px 0; padding: 7px 10px; border-radius: 10px; background: #fff }
  form p { margin: 0 }
  form div { grid-column: 2; display: flex; flex-wrap: wrap; gap: 4px 14px; color: #5b7a96; font-size: 13px }
  button { padding: 5px 8px; border: 0; border-radius: 99px; background: #ffb52e; color: #5a3200; font: inherit; font-weight: 600; cursor: pointer }
  output { position: fixed; inset: auto 0 0; max-height: 40vh; overflow: auto; padding: 10px 20px; background: #21405c; color: #fff; white-space: pre-wrap }
  output:empty { display: none }
  output.refused { background: #a82a2a }
  @media (max-width: 860px) { nav { display: none } }`;

/**
 * Runs in the browser. A form stays visible if every search word occurs in its section id or its
 * text; an empty search gives one empty word, which matches everything. A section without visible
 * forms is hidden too, so a click on the index first clears the search, or the link could lead to
 * a hidden section. On submit, a failed `fetch` becomes null and is shown as a refusal, like any
 * answer outside the 2xx range. As this is a template literal, a backtick or `${` would be read by
 * TypeScript.
 */
const SCRIPT = `
  const [search, user, output] = ['#search', '#user', 'output'].map(name => document.querySelector(name));
  search.oninput = () => {
    const words = search.value.toLowerCase().split(' ');
    for (const section of document.querySelectorAll('section')) {
      for (const form of section.querySelectorAll('form')) {
        const text = (section.id + ' ' + form.textContent).toLowerCase();
        form.hidden = !words.every(word => text.includes(word));
      }
      section.hidden = !section.querySelector('form:not([hidden])');
    }
  };
  document.querySelector('nav').onclick = () => {
    search.value = '';
    search.oninput();
  };
  document.onsubmit = async event => {
    event.preventDefault();
    const body = new URLSearchParams(new FormData(event.target));
    if (body.has('user')) body.set('user', user.value);
    const answer = await fetch(event.target.action, { method: 'POST', body }).catch(() => null);
    output.className = answer?.ok ? '' : 'refused';
    output.textContent = event.submitter.textContent + ': ' + (answer ? await answer.text() : 'The server does not answer.');
  };`;

/**
 * The width follows the example: `15` needs 8.2ch and gets the minimum of 9ch, while the 20
 * characters of `/smallgame/mail/list` get 28ch. The value must be escaped, because a quote in a
 * JSON example would end the attribute.
 */
const field = ([key, value]: [string, string]): string =>
  `<label>${key} <input name="${key}" value="${escaped(value)}" style="width: ${Math.max(9, value.length * 1.1 + 6)}ch"></label>`;

/** The form of a command. The player is selected at the top of the page instead. */
function form([name, { does, args }]: [string, Command]): string {
  // `user` gets no visible field here. The hidden input below marks the forms that need a player,
  // and the script fills it from the field in the header, where blank means the last one
  // connected.
  const fields = Object.entries(args).filter(([key]) => key !== 'user');
  return `<form method="post" action="/dev/${name}"><button>${name}</button> <p>${escaped(does)}</p>
    ${'user' in args ? '<input type="hidden" name="user">' : ''}${fields.length ? `<div>${fields.map(field).join('')}</div>` : ''}</form>`;
}

export function devPage({ features }: World): string {
  // `flatMap` drops a feature without commands, because an empty array adds nothing to the result.
  const groups = features.flatMap(({ name, commands }) => (commands ? { name, forms: Object.entries(commands).map(form) } : []));
  // Link and section both use the feature name unchanged; if one of them were altered, the link
  // would no longer find its section.
  const index = groups.map(({ name }) => `<a href="#${name}">${name}</a>`);
  const sections = groups.map(({ name, forms }) => `<section id="${name}"><h2>${name}</h2>${forms.join('')}</section>`);
  // `output` must stay without any whitespace inside, because the style hides it by
  // `output:empty`.
  return `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Game server</title><style>${STYLE}</style>
<header>
  <h1>Game server</h1>
  <input id="search" type="search" placeholder="Find a command: boss, money, mail …" autofocus>
  <label>player <input id="user" placeholder="who connected last"></label>
</header>
<div class="columns"><nav>${index.join('')}</nav><main>${sections.join('')}</main></div>
<output></output><script>${SCRIPT}</script></html>`;
}

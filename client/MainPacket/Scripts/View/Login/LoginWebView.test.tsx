/*
 * Tests the web dialog with scripted frames in place of real pages. Before each test a new dialog
 * is put into the scene; the test opens an address, lets time pass and looks at the recorded pages
 * or the events heard.
 */
import { beforeEach, expect, test } from 'vitest';
import { resources, scene, WebView } from '#engine';
import { advance } from '#engine/testing';
import { encodeBase64url, settings, surroundings } from '#platform';
import { scriptedFrames } from '#platform/scripted';
import { bootMain, hear } from '../../testing.ts';
import { LoginWebView } from './LoginWebView.ts';

let frames: ReturnType<typeof scriptedFrames>;
let dlg: LoginWebView;

beforeEach(() => {
  bootMain();
  settings.devServer = 'http://127.0.0.1:8080';
  frames = scriptedFrames();
  surroundings.frame = frames.open;
  dlg = new LoginWebView();
  // The WebView starts at opacity 0, so a value of 255 shows that the dialog has revealed the
  // loaded page.
  scene.root.add(
    <node components={[dlg]}>
      <node ref={n => (dlg.webViewNode = n)}>
        <WebView opacity={0} ref={w => (dlg.webView = w)} />
      </node>
    </node>,
  );
});

// A path with one leading slash gets the server's address in front. The javascript: address must
// open no page, so the view stays hidden.
test.each([
  ['https://x.example/a', ['https://x.example/a'], 255],
  ['/privacy-policy.html', ['http://127.0.0.1:8080/privacy-policy.html'], 255],
  ['javascript:alert(1)', [], 0],
])('opening %s loads the pages %j', (address, opened, opacity) => {
  dlg.initView(address);
  advance(100);
  expect(frames.pages.map(p => p.address)).toEqual(opened);
  expect(dlg.webView.node.opacity).toBe(opacity);
});

test("the page's close button has the game's picture", () => {
  dlg.initView('https://x.example/a');
  advance(100);
  expect(frames.pages[0].button?.picture).toMatchObject({ area: resources.frame('kit/close')!.area });
});

/**
 * Builds a link as the dialog expects it: JSON in base64url after the '?', ended by a '=' that the
 * dialog cuts off.
 */
const link = (data: unknown) => `tamsu://go?${encodeBase64url(JSON.stringify(data))}=`;

// Integers from 0 to 26 pass, both ends included. Other numbers, the string '5', null and
// undecodable data must raise no event and must not throw.
test.each([
  [link({ type: 5 }), 5],
  [link({ type: 0 }), 0],
  [link({ type: 26 }), 26],
  [link({ type: 27 }), null],
  [link({ type: -1 }), null],
  [link({ type: '5' }), null],
  [link(null), null],
  ['tamsu://go?%%=', null],
  ['tamsu://go', null],
])('the link %s in a page opens feature %s', (address, type) => {
  const heard = hear('EVT_INNER_LINK');
  dlg.initView('https://x.example/a');
  advance(100);
  frames.pages[0].events.message(address);
  expect(heard).toEqual(type === null ? [] : [['EVT_INNER_LINK', { nInnerType: type }]]);
});

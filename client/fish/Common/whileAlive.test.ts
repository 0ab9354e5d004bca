import { expect, test } from 'vitest';
import { Component, Node, scene } from '#engine';
import { bootEngine } from '#engine/testing';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from './whileAlive.ts';

class View extends Component {
  stop = (): void => {};
  constructor(private noted: string[] = []) {
    super();
  }
  override onLoad(): void {
    this.stop = hearWhileAlive(this, { NTF_SHOW_PROMPT: ({ text }) => this.noted.push(text) });
    this.noted.push(`loaded ${this.node.name}`);
  }
}

function show() {
  bootEngine();
  const noted: string[] = [];
  const [dialog, page] = ['dialog', 'page'].map(name => Object.assign(new Node(), { name }).addComponent(new View(noted)));
  dialog.node.add(page.node);
  scene.root.add(dialog.node);
  return { noted, dialog, page };
}
const say = (text: string): void => dispatchEvent('NTF_SHOW_PROMPT', { text });

test('a listener in `onLoad` does not change the order in which nodes are loaded', () => {
  expect(show().noted).toEqual(['loaded dialog', 'loaded page']);
});

test('a view receives events until it stops listening, or until a parent is destroyed', () => {
  const { noted, dialog } = show();
  say('both');
  dialog.stop();
  say('page');
  dialog.node.destroy();
  say('nobody');
  expect(noted.slice(2)).toEqual(['both', 'both', 'page']);
});

import type { Handler } from './handler.ts';
import type { Node, NodeProps } from './node.ts';
import { type Schedule, scheduler } from './scheduler.ts';

/** Attributes of a widget in a prefab: those of the node and the named ones of the widget. */
export type WidgetProps<T, K extends keyof T = never> = NodeProps & { [P in K]?: T[P] } & {
  // must be a method, so that a widget can extend another one with more specific attributes
  ref?(widget: T): void;
};

/** A click handler in a prefab: the name of a method of a component on this node or above, or a complete handler. */
export type HandlerProp = Handler | Handler['method'];
export type HandlersProp = HandlerProp | HandlerProp[];

/** Behaviour on a node. Overridden hooks call the base first. */
export class Component {
  node!: Node;
  /** Set by the scheduler. Null if nothing is scheduled. */
  schedules: Schedule[] | null = null;
  loaded = false;
  started = false;
  /** True between `onEnable` and `onDisable`. */
  running = false;
  private switchedOn = true;

  /** Only a type: the attributes of the widget's tag in prefabs. */
  declare readonly props: any;

  get enabled(): boolean {
    return this.switchedOn;
  }
  set enabled(value: boolean) {
    if (value === this.switchedOn) return;
    this.switchedOn = value;
    if (this.node?.live && this.loaded) this.node.toggle(this);
  }

  /** Called once, when the node becomes live for the first time. */
  onLoad(): void {}
  /** Called after `onLoad` of the whole subtree, and whenever the component becomes live or enabled again. */
  onEnable(): void {}
  /** Called when the node stops being live or the component is disabled. */
  onDisable(): void {}
  /** Called once, before the first `update`. */
  start(): void {}
  /** Called in every step. Don't override it without need: components without it cost nothing. */
  update(_dt: number): void {}
  /** Called at the end of the step in which the node was destroyed. */
  onDestroy(): void {}

  /** Called before `onLoad` of the whole subtree, parents first. Used for alignment. */
  onPrepare?(): void;
  /** Called when `node` is set. Widgets begin to draw here. */
  onAttached?(): void;
  /** Called when the prefab sets the size of the node. */
  onSized?(): void;
  /** The node that gets the tag's children, if it isn't the component's own node. */
  inside?(): Node;

  get<T extends Component>(type: ComponentType<T>): T | null {
    return this.node.get(type);
  }

  schedule(callback: (elapsed: number) => void, seconds = 0, times = Number.POSITIVE_INFINITY): void {
    scheduler.add(this, callback, seconds, times);
  }
  scheduleOnce(callback: (elapsed: number) => void, seconds = 0): void {
    scheduler.add(this, callback, seconds, 1);
  }
  unschedule(callback: (elapsed: number) => void): void {
    scheduler.remove(this, callback);
  }
  unscheduleAll(): void {
    this.schedules = null;
    scheduler.forget(this);
  }
}

// the loop skips components that don't override `update`
(Component.prototype.update as { empty?: true }).empty = true;

export type ComponentType<T extends Component = Component> = abstract new (...args: any[]) => T;

import type { Handler } from './handler.ts';
import type { Node, NodeProps } from './node.ts';
import { type Schedule, scheduler } from './scheduler.ts';

/** What a widget tag accepts in a prefab: the node's members and the named ones of the widget. */
export type WidgetProps<T, K extends keyof T = never> = NodeProps & { [P in K]?: T[P] } & {
  // written as a method, so that a widget may refine the attributes of the one it extends
  ref?(widget: T): void;
};

/** A click in a prefab: a method of a component at the node or above it, or a full record. */
export type HandlerProp = Handler | Handler['method'];
export type HandlersProp = HandlerProp | HandlerProp[];

/** Behaviour on a node. Overridden hooks call the base first. */
export class Component {
  node!: Node;
  /** Filled by the scheduler; null while nothing is scheduled. */
  schedules: Schedule[] | null = null;
  loaded = false;
  started = false;
  /** True between `onEnable` and `onDisable`. */
  running = false;
  private switchedOn = true;

  /** Attributes of the tag in a prefab; a type only, refined by each widget. */
  declare readonly props: any;

  get enabled(): boolean {
    return this.switchedOn;
  }
  set enabled(value: boolean) {
    if (value === this.switchedOn) return;
    this.switchedOn = value;
    if (this.node?.live && this.loaded) this.node.toggle(this);
  }

  /** Once, when the node first becomes live, inside the call that made it so. */
  onLoad(): void {}
  /** After the `onLoad` calls of the whole added subtree; again whenever it becomes live or enabled again. */
  onEnable(): void {}
  /** Called when the node stops being live or the component is disabled. */
  onDisable(): void {}
  /** Called once, before the first `update`. */
  start(): void {}
  /** Every step; leave it out where nothing is to do, it costs nothing then. */
  update(_dt: number): void {}
  /** Called at the end of the step in which the node was destroyed. */
  onDestroy(): void {}

  /** Before all `onLoad` calls of an added subtree, parents first: alignment happens here. */
  onPrepare?(): void;
  /** The node is known. Widgets begin to draw here. */
  onAttached?(): void;
  /** The prefab gave the node a size of its own. */
  onSized?(): void;
  /** Where the tag's children go, when not below the node itself. */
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

// lets the loop leave out components without an update of their own
(Component.prototype.update as { empty?: true }).empty = true;

export type ComponentType<T extends Component = Component> = abstract new (...args: any[]) => T;

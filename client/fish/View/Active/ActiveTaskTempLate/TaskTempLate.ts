/*
 * Lays out a page of tasks as a list with a head row, then grouped tasks, then single ones.
 * initView builds the rows and their heights, and onRefreshItem fills a row by its index. Both ask
 * kindOf, so the height of a row and the child shown in it agree.
 */
import type { List, Node } from '#engine';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityTask } from '../../../Net/Web/activities/types.ts';
import { ActivePage } from '../ActivePage.ts';
import { TaskNorCell } from './TaskNorCell.ts';
import { TaskSpeCell } from './TaskSpeCell.ts';

const HEIGHTS = { banner: 171, plain: 50, stages: 235, single: 167 };

/** Returns the tasks with several stages, sorted by category, followed by the single tasks. */
export function taskRows(tasks: readonly ActivityTask[]): (ActivityTask | ActivityTask[])[] {
  // A missing category becomes 0 and is filtered out. Categories 2, none, 1, 2 give three rows:
  // the task of 1, both tasks of 2, and the single task.
  const categories = [...new Set(tasks.map(({ category }) => category || 0))].filter(Boolean).sort((a, b) => a - b);
  return [
    ...categories.map(one => tasks.filter(({ category }) => category === one)),
    ...tasks.filter(({ category }) => !category),
  ];
}

export class TaskTempLate extends ActivePage<Template.TASK_TEMPLATE> {
  protected readonly kind = Template.TASK_TEMPLATE;
  declare list: List;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATE_TASK_ACTIVITY;
  private rows: ReturnType<typeof taskRows> = [];

  onRefreshItem(row: Node, index: number): void {
    const kind = this.kindOf(index);
    // The children of a row must be named like the keys of HEIGHTS, because the name decides which
    // one is visible.
    for (const child of row.children) child.active = child.name === kind;
    // The head takes index 0, so list row 1 shows rows[0], and the head itself finds no content.
    const content = this.rows[index - 1];
    if (Array.isArray(content)) row.child(kind)!.get(TaskSpeCell)!.createNorItem(content, index);
    else if (content) row.child(kind)!.get(TaskNorCell)!.createNorItem(content, index);
  }

  protected initView(): void {
    this.rows = taskRows(this.info.tasks?.[0] ?? []);
    // kindOf reads this.rows, so the rows must be set before this.
    const sizes = Array.from({ length: this.rows.length + 1 }, (_, index) => HEIGHTS[this.kindOf(index)]);
    this.list.setCount(sizes.length);
    this.list.setSizes(sizes);
  }

  private kindOf(index: number): keyof typeof HEIGHTS {
    if (index === 0) return this.info.banner ? 'banner' : 'plain';
    return Array.isArray(this.rows[index - 1]) ? 'stages' : 'single';
  }
}

import { eventNames } from '#main/Event/EventTable';
import { notices } from './Event/notices.ts';
import { requests } from './Event/requests.ts';
import { views } from './Event/views.ts';

const rows = { ...requests, ...notices, ...views };

/** Event names of the fish package. They are used like those of the main package. */
export const AppEvent = eventNames(rows);

declare module '#main/Event/EventTable' {
  interface Events extends DataOf<typeof rows> {}
}

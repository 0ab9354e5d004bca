import type { EventName } from '../Event/EventTable.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { askForPermissions, hasRequiredPermissions } from '../Util/Bridge/consent.ts';

let awaited: EventName | null = null;

/** Lets an action wait for the permissions that the app can't do without. */
export const AppPermission = {
  hasRequiredPermissions,

  /** Raises the event once the phone has answered, whatever the player chose. */
  requestRequiredPermissions(event: EventName): void {
    if (AppPermission.hasRequiredPermissions()) {
      dispatchEvent(event as any);
      return;
    }
    awaited = event;
    if (!askForPermissions()) AppPermission.onRequestRequiredPermissionsResult(true);
  },

  onRequestRequiredPermissionsResult(_granted: boolean): void {
    if (awaited) dispatchEvent(awaited as any);
  },
};

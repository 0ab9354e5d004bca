import type { EventName } from '../Event/EventTable.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { askForPermissions, hasRequiredPermissions } from '../Util/Bridge/consent.ts';

let awaited: EventName | null = null;

/** Delays actions until the player has answered the request for the app's permissions. */
export const AppPermission = {
  hasRequiredPermissions,

  /** Raises the event when the player has answered the request, even if permissions were denied. */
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

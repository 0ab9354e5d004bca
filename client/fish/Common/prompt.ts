import { BaseEvent, type Prompt } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';

/** A line for the player that fades by itself. */
export const prompt = (text: string, how?: Omit<Prompt, 'text'>): void =>
  dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text, ...how });

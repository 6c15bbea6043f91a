type HubHandler = (payload: unknown) => unknown;
type MakeHandler = (eventId: string) => HubHandler;
type Bind = (eventId: string, handler: HubHandler) => boolean;
type Unbind = (eventId: string) => boolean;

/** Every event that somebody listens to, and whether the present connection to the hub knows of it. */
const events = new Map<string, boolean>();

export function addEvent(eventId: string, makeHandler: MakeHandler, bind: Bind): void {
  if (!events.get(eventId)) events.set(eventId, bind(eventId, makeHandler(eventId)));
}

export function removeEvent(eventId: string, unbind: Unbind): void {
  if (events.get(eventId)) unbind(eventId);
  events.delete(eventId);
}

export function registerAllEvents(makeHandler: MakeHandler, bind: Bind, unbind: Unbind): void {
  for (const [eventId, isRegistered] of events) {
    if (isRegistered) unbind(eventId);
    events.set(eventId, bind(eventId, makeHandler(eventId)));
  }
}

export function deregisterAllEvents(unbind: Unbind): void {
  for (const [eventId, isRegistered] of events) if (isRegistered) events.set(eventId, !unbind(eventId));
}

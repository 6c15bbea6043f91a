/** Hears a companion app whose session has ended ask for a new sign-in. So far no phone passes such a request on. */
export class ExternalAppSessionEndHandler {
  startListeningForEvent(): void {}
}

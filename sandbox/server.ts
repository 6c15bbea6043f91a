/**
 * The sandbox's server: one origin, each service under its own path.
 *
 *   /platform   the platform's services, behind the access gateway (see service.ts for how one plugs in)
 *   /gateway    the access gateway's own pages
 *   /directory  the identity provider
 *   /hub        the notification hub
 *   /chat       the support chat's webhook
 *   /sandbox    the controls (see controls.ts)
 *   /           the web app
 */
export type { Service } from './service';

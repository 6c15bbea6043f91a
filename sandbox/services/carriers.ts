import { Hono } from 'hono';
import { html } from 'hono/html';
import { masterCopiesOf } from '../data/masterCopies';
import { type Env, refuse, type Service } from '../service';
import { page } from './page';

/** These carriers have no page for their customers. */
const WITHOUT_PAGE = ['COURIER'];

/** Answers where the user can follow a shipment, if it is one of theirs. */
export const carriers: Service = ({ platform }, world) => {
  platform.get('/cm-backend/api/carrier/:carrier/:waybill', async (call) => {
    const { carrier, waybill } = call.req.param();
    const found = await Promise.all(
      (await masterCopiesOf(world, call.get('user'))).map(([, master]) =>
        master.read('SELECT 1 FROM shipment WHERE ship_via = ? AND way_bill = ?', [carrier, waybill]),
      ),
    );
    if (WITHOUT_PAGE.includes(carrier) || found.flat().length === 0) {
      return refuse(call, 404, 'The carrier knows no such waybill');
    }
    const path = [carrier, waybill].map(encodeURIComponent).join('/');
    return call.json({ statusUrl: `${new URL(call.req.url).origin}/parcels/${path}` });
  });
};

/** Replaces the carrier's own page. */
export const parcelPage = () =>
  new Hono<Env>().get('/:carrier/:waybill', (call) => {
    const { carrier, waybill } = call.req.param();
    return call.html(page(waybill, html`<h1>${carrier}</h1><p>Shipment ${waybill} is on its way.</p>`));
  });

import { areasOf, detailsOf, mapWith, placesOf } from '../data/returns/areas';
import { locationsOf, provincesOf, REPORTED_CUSTOMERS, type ReportedCustomer } from '../data/returns/customers';
import { networkHistoryOf } from '../data/returns/network';
import { picturesOf } from '../data/returns/pictures';
import { PRODUCT_GROUPS } from '../data/returns/products';
import { ratesOf } from '../data/returns/rates';
import { historyOf, isSince, returnsCondition } from '../data/returns/sites';
import { type ReturnedUnit, unitsOf } from '../data/returns/units';
import { volumeOf } from '../data/returns/volume';
import { type Call, refuse, type Service } from '../service';

const ALL = REPORTED_CUSTOMERS.map(({ name }) => name);

/** The customers that each user may read about. */
const OPEN: Readonly<Record<string, readonly string[]>> = {
  ENGINEER: ALL,
  CUSTOMER: ['FJELLVIK MOBIL'],
  SUPPORT: [],
};

const customersOf = (call: Call) => OPEN[call.get('user').signum] ?? [];

/** Reads the query as it was sent. Split the address before decoding it: names in a list are encoded one by one. */
function queryOf(call: Call) {
  const pairs = new URL(call.req.url).search.slice(1).split('&');
  const sent = new Map(pairs.map((pair) => [pair.split('=', 1)[0] ?? '', pair.slice(pair.indexOf('=') + 1)]));
  const text = (key: string) => decodeURIComponent(sent.get(key) ?? '');
  return {
    text,
    list: (key: string, separator: string) =>
      (sent.get(key) ?? '').split(separator).filter(Boolean).map(decodeURIComponent),
  };
}
type Query = ReturnType<typeof queryOf>;

const contains = (value: string, part: string) => value.toLowerCase().includes(part.trim().toLowerCase());

/** A country stands for all its cities, unless some of them were chosen. */
function isWanted({ city }: ReturnedUnit['site'], countries: readonly string[], chosen: ReportedCustomer['cities']) {
  if (countries.length + chosen.length === 0) return true;
  const inCountry = chosen.filter(({ country }) => country === city.country);
  return inCountry.length ? inCountry.includes(city) : countries.includes(city.country);
}

function chosenUnits(customer: ReportedCustomer, { text, list }: Query): readonly ReturnedUnit[] {
  // The reports have different names for this parameter.
  const countries = [...list('country', ';'), ...list('countries', ';')];
  const names = list('cities', ';');
  const cities = customer.cities.filter(
    ({ name, country }) => names.includes(name) && (countries.length === 0 || countries.includes(country)),
  );
  const groups = list('level4Type', ';').flatMap((names) => names.split(','));
  const actions = list('nffStatus', ',');
  const province = text('province');
  return unitsOf(customer).filter(
    ({ product, site, repairAction }) =>
      contains(product.name, text('productName')) &&
      contains(product.productNo, text('productNo')) &&
      isWanted(site, countries, cities) &&
      (!province || site.city.province === province) &&
      (groups.length === 0 || groups.includes(product.group)) &&
      (actions.length === 0 || actions.includes(repairAction)),
  );
}

const dictionaryOf = (name: string) => {
  const customer = REPORTED_CUSTOMERS.find((one) => one.name === name);
  return customer
    ? { provinces: provincesOf(customer), locations: locationsOf(customer), productGroups: PRODUCT_GROUPS }
    : { provinces: [], locations: [], productGroups: [] };
};

/** The filters for figures on units without a fault. */
type Figures = Readonly<Partial<Record<'customer' | 'area' | 'latitude' | 'longitude', string>>>;

const COUNTRY_CODES: Readonly<Record<string, string>> = { 'FJELLVIK MOBIL': 'SE', 'TALBLICK FUNK': 'DE' };

const path = '/reporting/api';

/** The data warehouse behind the reports on returned hardware. */
export const reporting: Service = ({ platform }) => {
  /** Adds a report. It answers in one version only, and only about customers that the user may read about. */
  const report = (
    name: string,
    version: string,
    answer: (call: Call, customer: ReportedCustomer, query: Query) => Response,
  ) =>
    platform.get(`${path}/${name}`, (call) => {
      const query = queryOf(call);
      if (query.text('api-version') !== version) return refuse(call, 400, `There is no such version of ${name}`);
      const wanted = query.text('customer') || query.text('Customer');
      const customer = REPORTED_CUSTOMERS.find((one) => one.name === wanted && customersOf(call).includes(one.name));
      if (!customer) return refuse(call, 403, 'You have no access to the data of this customer');
      if (customer.refusal) return refuse(call, customer.refusal.status, customer.refusal.text);
      return answer(call, customer, query);
    });

  platform.get(`${path}/Customer2`, (call) => {
    if (call.req.query('signum') !== call.get('user').signum.toLowerCase()) {
      return refuse(call, 403, 'This is somebody else');
    }
    const customers = customersOf(call);
    return call.json({ customers, customerDictData: dictionaryOf(customers[0] ?? '') });
  });
  platform.post(`${path}/NffReportCustomerDict`, async (call) => {
    const { customer } = await call.req.json();
    if (customer && !customersOf(call).includes(customer)) return refuse(call, 403, 'You may not see this customer');
    return call.json(dictionaryOf(customer));
  });

  report('NffReportHwReturnInsights3', '3', (call, customer, query) =>
    call.json(volumeOf(chosenUnits(customer, query))),
  );
  platform.get(`${path}/NffReportReturnRateCustomerMetadata`, (call) => {
    const name = call.req.query('customer') ?? '';
    if (name && !customersOf(call).includes(name)) return refuse(call, 403, 'You may not see this customer');
    const { locations, productGroups } = dictionaryOf(name);
    const countries = locations.filter(({ locationLevel }) => locationLevel === 'COUNTRY');
    return call.json({ countries: countries.map((country) => country.name), productGroups });
  });
  report('NffReportRate', '5', (call, customer, query) =>
    call.json({ items: ratesOf(customer, chosenUnits(customer, query), query.text('filterHistory')) }),
  );

  platform.post(`${path}/NffReportSiteId`, async (call) => {
    const { customer } = await call.req.json();
    if (!customersOf(call).includes(customer)) return refuse(call, 403, 'You may not see this customer');
    const { sites = [] } = REPORTED_CUSTOMERS.find(({ name }) => name === customer) ?? {};
    // For some units nobody has noted the site.
    return call.text(JSON.stringify([...sites.map(({ siteId }) => siteId), null]));
  });
  report('NffReportSiteIdReplacementHistory5', '5', (call, customer, query) => {
    const isWanted = returnsCondition(query.text('expression'));
    if (!isWanted) return refuse(call, 400, 'The expression is not understood');
    const siteIds = query.text('siteIds').split(';').filter(Boolean);
    const units = chosenUnits(customer, query)
      .filter(({ site }) => siteIds.length === 0 || siteIds.includes(site.siteId))
      .filter(isSince(query.text('eventDate')));
    return call.json({ items: historyOf(units, isWanted), noIssue: units.length === 0 });
  });

  report('ComplaintsForProduct', '5', (call, customer, { text }) => {
    const returned = unitsOf(customer).filter(({ product }) => product.productNo === text('ProductNo'));
    const items = returned.map(({ complaintId, serialNumber, date, hasPictures }) => ({
      complaintId,
      serial_Number: serialNumber,
      eventDate: date.toISOString(),
      scrapPicturesFlag: hasPictures ? 1 : 0,
    }));
    return call.json({ items });
  });

  platform.get(`${path}/Customer`, (call) => call.json(customersOf(call)));
  platform.post(`${path}/NffReportNetworkSiteIdHwReplacementHistory2`, async (call) => {
    const { customer: name, siteIds, level2Type, productName, eventdate, expression } = await call.req.json();
    const customer = REPORTED_CUSTOMERS.find((one) => one.name === name && customersOf(call).includes(one.name));
    if (!customer) return refuse(call, 403, 'You have no access to the data of this customer');
    if (customer.refusal) return refuse(call, customer.refusal.status, customer.refusal.text);
    const isWanted = returnsCondition(expression);
    if (!isWanted) return refuse(call, 400, 'The expression is not understood');
    return call.json(
      networkHistoryOf(unitsOf(customer), {
        siteIds: siteIds?.split(',') ?? [],
        level2Type: level2Type ?? '',
        productName: productName ?? '',
        since: eventdate ?? '',
        isWanted,
      }),
    );
  });

  const figures =
    (answer: (units: readonly ReturnedUnit[], asked: Figures) => object) => (call: Call, asked: Figures) => {
      const customer = REPORTED_CUSTOMERS.find((one) => one.name === asked.customer);
      if (!customer || !customersOf(call).includes(customer.name)) {
        return refuse(call, 403, 'You have no access to the data of this customer');
      }
      if (customer.refusal) return refuse(call, customer.refusal.status, customer.refusal.text);
      return call.json(answer(unitsOf(customer), asked));
    };
  const areas = figures(areasOf);
  const places = figures((units, { area = '' }) => placesOf(units, area));
  const details = figures((units, { area = '', latitude = '', longitude = '' }) =>
    detailsOf(units, area, latitude, longitude),
  );
  platform.post(`${path}/NffReport`, async (call) => areas(call, await call.req.json()));
  platform.post(`${path}/NffReportGeo`, async (call) => places(call, await call.req.json()));
  // The same reports at their first addresses.
  platform.get(`${path}/NffReport`, (call) => areas(call, call.req.query()));
  platform.get(`${path}/NffReportDetail`, (call) => details(call, call.req.query()));
  platform.get('/reporting-mockup/api/NffReportGeo', (call) => places(call, call.req.query()));
  platform.get(`${path}/CustomerCountry`, (call) => {
    const code = COUNTRY_CODES[call.req.query('customer') ?? ''];
    return code ? call.json({ code }) : refuse(call, 404, 'Nobody knows the country of this customer');
  });
  platform.get('/reporting-map/api/map', (call) => {
    const { width, height } = call.req.query();
    return call.body(mapWith(Number(width), Number(height), call.req.queries('p') ?? []), 200, {
      'Content-Type': 'image/svg+xml',
    });
  });

  platform.get(`${path}/ScrapPictures`, (call) => {
    const complaintId = call.req.query('ComplaintId') ?? '';
    const customers = REPORTED_CUSTOMERS.filter(({ name, sites }) => sites.length && customersOf(call).includes(name));
    const unit = customers.flatMap((customer) => unitsOf(customer)).find((one) => one.complaintId === complaintId);
    if (!unit) return refuse(call, 404, 'There is no such complaint');
    return call.json({
      items: unit.hasPictures ? picturesOf(complaintId, Number(call.req.query('PictureIndex'))) : [],
    });
  });
};

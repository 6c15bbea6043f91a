import type {
  CustomerDictData,
  CustomerResponse,
  NetworkReplacementHistoryResponse,
  NffArea,
  NffPlace,
  ProductComplaint,
  ReturnRateCustomerMetadata,
  ReturnRateRow,
  ReturnVolumeProduct,
  ScrapPicture,
  SiteIdReplacementHistoryResponse,
} from './reportRecords';

const list = <Item>(blank: Item): readonly Item[] => [blank];

/** For each question, an answer that is empty but complete. */
const filters: CustomerDictData = {
  provinces: list(null),
  locations: list({ locationLevel: '', name: '', children: list({ name: '' }) }),
  productGroups: list(''),
};
const customers: CustomerResponse = { customers: list(''), customerDictData: filters };
const returnVolume: readonly ReturnVolumeProduct[] = list({
  pqatLevel2Type: '',
  pqatProductName: '',
  productNo: '',
  scrapPicturesFlag: 0,
  events: list({ eventDate: '', totalReturn: 0, noInfo: 0, nff: 0, scrap: 0, repaired: 0 }),
});
const complaints: { readonly items: readonly ProductComplaint[] } = {
  items: list({ complaintId: '', serial_Number: '', eventDate: '', scrapPicturesFlag: 0 }),
};
const returnRateFilters: ReturnRateCustomerMetadata = { countries: list(''), productGroups: list('') };
const returnRates: { readonly items: readonly ReturnRateRow[] } = {
  items: list({
    productNo: '',
    productName: '',
    level2Type: '',
    yearAndMonth: '',
    installedBase: 0,
    totalReturn: 0,
    noInfoCount: 0,
    nffCount: 0,
    scrapCount: 0,
  }),
};
const siteHistory: SiteIdReplacementHistoryResponse = {
  items: list({
    siteId: '',
    productEvents: list({
      productName: '',
      serialNumber: '',
      eventDate: '',
      nff: '',
      scrapPicturesFlag: 0,
      complaintId: '',
    }),
  }),
};
const networkHistory: NetworkReplacementHistoryResponse = {
  years: list({ year: '', months: list({ name: '' }) }),
  data: list({ siteId: '', productName: '', repairs: list({ repairAction: '', eventDates: {} }) }),
};
const pictures: { readonly items: readonly ScrapPicture[] } = { items: list({ picture: '' }) };
const nffAreas: readonly NffArea[] = list({ name: '', items: list({ name: '', value: 0 }) });
const nffPlaces: readonly NffPlace[] = list({
  geoCodeLatM: null,
  geoCodeLongM: null,
  totalReturnCounts: list({ nff: '', totalReturnCount: 0 }),
});

export const BLANK = {
  filters,
  customers,
  returnVolume,
  complaints,
  returnRateFilters,
  returnRates,
  siteHistory,
  networkHistory,
  pictures,
  nffAreas,
  nffPlaces,
  names: list(''),
  siteIds: list<string | null>(null),
};

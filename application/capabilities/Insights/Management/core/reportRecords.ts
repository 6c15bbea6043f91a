/** A country of a customer, with its cities. There may also be records of other levels. */
export interface CustomerLocationNode {
  readonly locationLevel: string;
  readonly name: string;
  readonly children?: readonly { readonly name: string }[];
}

/** The filters for a customer's reports. */
export interface CustomerDictData {
  readonly provinces?: readonly (string | null)[];
  readonly locations?: readonly CustomerLocationNode[];
  readonly productGroups?: readonly string[];
}

export interface CustomerResponse {
  readonly customers?: readonly string[];
  /** The filters of the first customer. */
  readonly customerDictData?: CustomerDictData;
}

/** How many units came back from an area, by repair action. */
export interface NffArea {
  readonly name: string;
  readonly items: readonly { readonly name: string; readonly value: number }[];
}

/** How many units came back from a place within an area. For some places the position is not known. */
export interface NffPlace {
  readonly geoCodeLatM: number | null;
  readonly geoCodeLongM: number | null;
  readonly totalReturnCounts: readonly { readonly nff: string; readonly totalReturnCount: number }[];
}

/** The filter of the return volume. Each value is encoded, and lists are joined. */
export interface HwReturnInsightsQuery {
  readonly customer: string;
  readonly productName: string;
  readonly productNumber: string;
  readonly countries: string;
  readonly cities: string;
  readonly productGroup: string;
  readonly repairAction: string;
  readonly province: string;
}

/** How many units of a product came back in one month, and what was found. */
export interface ReturnVolumeEvent {
  /** "YYYYMM" */
  readonly eventDate: string;
  readonly totalReturn: number;
  readonly noInfo: number;
  readonly nff: number;
  readonly scrap: number;
  readonly repaired: number;
}

export interface ReturnVolumeProduct {
  /** The product group. */
  readonly pqatLevel2Type: string;
  readonly pqatProductName: string;
  readonly productNo: string;
  /** Any number but 0 means that there are pictures of scrapped units. */
  readonly scrapPicturesFlag: number;
  readonly events: readonly ReturnVolumeEvent[];
}

/** One returned unit. */
export interface ProductComplaint {
  readonly complaintId: string;
  readonly serial_Number: string;
  readonly eventDate: string;
  readonly scrapPicturesFlag: number;
}

/** The filters for a customer's return rates. */
export interface ReturnRateCustomerMetadata {
  readonly countries?: readonly string[];
  readonly productGroups?: readonly string[];
}

export interface HwReturnRateInsightsQuery {
  readonly customer: string;
  readonly productName: string;
  readonly productNumber: string;
  readonly countries: string;
  readonly productGroup: string;
  /** The first month, as "YYYYMM". */
  readonly processedTimeFrame: string;
}

/** A product in one month. */
export interface ReturnRateRow {
  readonly productNo: string;
  readonly productName: string;
  /** The product group. */
  readonly level2Type: string;
  /** "YYYYMM" */
  readonly yearAndMonth: string;
  readonly installedBase: number;
  readonly totalReturn: number;
  readonly noInfoCount: number;
  readonly nffCount: number;
  readonly scrapCount: number;
  /** Set if too many of the returns have no known result. */
  readonly filter?: boolean;
}

/** The names of places are already encoded, the other values are not. */
export interface SiteIdReplacementHistoryQuery {
  readonly customer: string;
  /** Joined by ";" */
  readonly siteIds?: string;
  /** The condition on a site's number of returns. */
  readonly expression?: string;
  readonly province?: string;
  readonly cities?: string;
  readonly countries?: string;
  /** The first day, as "YYYY-MM-DD". */
  readonly eventDate?: string;
}

/** One unit that came back from a site. */
export interface ProductEvent {
  readonly productName: string;
  readonly serialNumber: string;
  /** "MM/DD/YYYY" */
  readonly eventDate: string;
  /** What was found, in the service's words. */
  readonly nff: string;
  readonly scrapPicturesFlag: number;
  readonly complaintId: string;
}

export interface SiteIdReplacementHistoryResponse {
  readonly items?: readonly { readonly siteId: string; readonly productEvents?: readonly ProductEvent[] }[];
}

export interface ScrapPicture {
  /** In base64, or empty. */
  readonly picture: string;
}

/** An empty value means no filter. */
export interface NetworkHwReplacementHistoryRequest {
  readonly customer: string;
  /** Joined by "," */
  readonly siteIds: string | null;
  readonly level2Type: string | null;
  readonly productName: string | null;
  /** The first day, as "YYYY-MM-DD". */
  readonly eventdate: string;
  /** The condition on a site's number of returns. */
  readonly expression: string;
}

export interface NetworkYear {
  readonly year: string;
  readonly months: readonly { readonly name: string }[];
}

/** The units of a product that came back from one site. */
export interface NetworkRow {
  readonly siteId: string;
  readonly productName: string;
  readonly repairs: readonly {
    readonly repairAction: string;
    /** By month, which may be written otherwise than in `NetworkYear`. */
    readonly eventDates: Readonly<Record<string, { readonly count: number }>>;
  }[];
}

export interface NetworkReplacementHistoryResponse {
  readonly years?: readonly NetworkYear[];
  readonly data?: readonly NetworkRow[];
}

/** A country of a customer with its cities. Nodes of other levels may stand among them. */
export interface CustomerLocationNode {
  readonly locationLevel: string;
  readonly name: string;
  readonly children?: readonly { readonly name: string }[];
}

/** What a customer's reports can be filtered by. */
export interface CustomerDictData {
  readonly provinces?: readonly (string | null)[];
  readonly locations?: readonly CustomerLocationNode[];
  readonly productGroups?: readonly string[];
}

export interface CustomerResponse {
  readonly customers?: readonly string[];
  /** That of the first customer. */
  readonly customerDictData?: CustomerDictData;
}

/** How many units came back from an area, by repair action. */
export interface NffArea {
  readonly name: string;
  readonly items: readonly { readonly name: string; readonly value: number }[];
}

/** The same of a place within an area. Nobody knows where some of them are. */
export interface NffPlace {
  readonly geoCodeLatM: number | null;
  readonly geoCodeLongM: number | null;
  readonly totalReturnCounts: readonly { readonly nff: string; readonly totalReturnCount: number }[];
}

/** The filter of the return volume; each value is encoded, lists are joined. */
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
  /** Not 0 where there are pictures of scrapped units. */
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

/** What a customer's return rate can be filtered by. */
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
  /** Of too many returns nobody knows what was found. */
  readonly filter?: boolean;
}

/** Names of places are encoded already, all else is not. */
export interface SiteIdReplacementHistoryQuery {
  readonly customer: string;
  /** Joined by ";" */
  readonly siteIds?: string;
  /** Which sites are wanted, by their number of returns. */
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

/** Nothing stands for no filter. */
export interface NetworkHwReplacementHistoryRequest {
  readonly customer: string;
  /** Joined by "," */
  readonly siteIds: string | null;
  readonly level2Type: string | null;
  readonly productName: string | null;
  /** The first day, as "YYYY-MM-DD". */
  readonly eventdate: string;
  /** Which sites are wanted, by their number of returns. */
  readonly expression: string;
}

export interface NetworkYear {
  readonly year: string;
  /** Each by its two digits. */
  readonly months: readonly { readonly name: string }[];
}

/** The units of a product that came back from one site. */
export interface NetworkRow {
  readonly siteId: string;
  readonly productName: string;
  readonly repairs: readonly {
    readonly repairAction: string;
    /** By year and month, "YYYYMM". */
    readonly eventDates: Readonly<Record<string, { readonly count: number }>>;
  }[];
}

export interface NetworkReplacementHistoryResponse {
  readonly years?: readonly NetworkYear[];
  readonly data?: readonly NetworkRow[];
}

/** The return volume and the return rate share these texts. */
const returns = {
  PQATLevel2Type: 'Product Group:',
  PQATProductName: 'Product Name:',
  ProductNo: 'Product No:',
  EventDate: 'Event Date',
  TotalReturnCount: 'Total Return',
  LinearTotalReturn: 'Linear (Total return)',
  ActionTakenScrc: 'No info',
  Nff: 'NFF',
  ScrapCount: 'Scrap',
  Repaired: 'Repaired',
  CustomerAreaPlaceId: 'Place ID:',
  Coordinates: 'Coordinates:',
  City: 'City:',
  ZipPost: 'Postal code:',
  Loading: 'Loading',
  NoPermissionError: "You don't have permission to access this resource",
  TimedOutError: 'Your request timed out. Please retry later',
};

/** Several reports share these texts. */
export const managementCockpitTexts = {
  ManagementCockpit: {
    Title: 'Insights',
    HwReturnInsights: returns,
    HwReturnRateInsights: returns,
    NffMap: { Title: 'NFF Map', NoDataFound: 'No geo data.' },
    Commons: {
      CustomerName: 'Customer Name',
      Country: 'Country',
      Province: 'Province',
      CustomerLocation: 'Locations',
      CustomerLocationHelpText: 'Locations is the delivery address for the replenishment unit sent from that RMA',
      ProductGroup: 'Product Group',
      ProductName: 'Product Name',
      ProductNumber: 'Product Number',
      RepairAction: 'Repair action',
      RepairActionHelpText: 'Repair actions according to Tolvane approved repair center:',
      RepairActionNoInfoHelpText:
        'No info: Info not available, usually due to repair is pending or product number defined as non-repair (typically fans, power supply etc)',
      RepairActionScrapHelpText:
        'Scrap: Returned HW typically in poor condition, due to how that HW was installed, maintained or handled on customer side',
      RepairActionRepairedHelpText: 'Repaired: HW was successfully repaired in Tolvane approved repair center',
      RepairActionNffHelpText: 'NFF: HW was not faulty and tested as OK in Tolvane approved repair center',
      RepairActionScrapRateHelpText: 'Scrap rate is the ratio between Scrap / (Total Return – No Info)',
      RepairActionNffRateHelpText: 'NFF rate is the ratio between NFF / (Total Return – No Info)',
      TimeFrame: 'Time frame',
      TimeFrameHelpText: 'Time frame is from today and backwards',
      TimeFrameValues: {
        Last2Years: 'Last 2 years',
        LastYear: 'Last year',
        Last6Months: 'Last 6 months',
        Last3Months: 'Last 3 months',
        LastMonth: 'Last month',
      },
      DataTable: 'Data Table',
      NoDataFound: 'No data found',
    },
  },
  Menu: {
    DataWarehouseReportingSection: 'Insights',
    DataWarehouseReportingSectionDescription: 'Browse report data',
    DataWarehouseReporting: {
      MainTitle: '',
      Main: {
        ManagementCockpit: 'Insights',
        OperationsReports: 'Operations reports',
        CustomerReports: 'Customer reports',
      },
    },
  },
};

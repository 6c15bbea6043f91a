export const siteHistoryTexts = {
  ManagementCockpit: {
    Commons: {
      SiteID: 'Site ID',
      SiteIDHelpText: 'Site ID is the name of the site in the Customer network (as defined in OSS/Vexor)',
      Returns: 'Returns',
      ReturnsHelpText:
        'Returns Greater or Equal per site is a filter to sort out Site IDs based on number of returned HW from that Site ID',
      ReturnsValues: { All: 'All', Greater: 'Greater or equal per Site', Less: 'Less or equal per Site' },
      ReturnsPerSite: 'Number of returns per site',
      HwReplacementHistoryHelpText: 'Returned HW to Tolvane under Kelt contract, serial number per Site ID',
      LimitationsHelpText: 'Limitations:',
      Limitations1HelpText: 'Only Pellard6000 and Sorvik',
      Limitations2HelpText: 'Site ID only available for Radio and Digital/BB units',
      Limitations3HelpText: 'Site ID not available for GSM networks',
      Limitations4HelpText: 'Site ID not always available, typically if returned HW is in poor condition',
      Limitations5HelpText:
        'List of Site ID a subset of the customers Site ID, only contains Site IDs where a HW return has been recorded',
    },
    HwReplacementHistory: {
      Title: 'Insights via Site names',
      ProductName: 'Product Name',
      SerialNumber: 'Serial Number',
      EventDate: 'Event Date',
      ReceiveDate: 'Receive Date',
      SiteId: 'Site ID',
      RruSlot: 'RRU Slot',
      AlarmName: 'Alarm Name',
      RepairAction: 'Repair Action',
      NotAnInteger: 'This field should has integer value',
      TooBig: 'Value to big',
    },
  },
};

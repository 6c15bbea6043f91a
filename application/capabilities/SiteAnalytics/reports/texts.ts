const NAME = { Name: 'Name' };
const SITE_DETAILS = { ...NAME, Title: 'Site Details' };

const perLetter = (name: string, title: string) =>
  Object.fromEntries([...'ABCDEFGH'].map((letter) => [`${name}${letter}`, `${title}\n${letter}`]));

export const reportTexts = {
  SiteAnalytics: {
    AlarmStatus: {
      ...SITE_DETAILS,
      TableHeader: {
        AlarmDate: 'Alarm\nDate',
        AlarmTime: 'Alarm\nTime',
        AlarmSeverity: 'Alarm\nSeverity',
        AlarmCause: 'Alarm\nCause',
        AdditionalInformation: 'Additional\ninformation',
        MOReference: 'MO\nReference',
        AlarmStatus: 'Alarm\nStatus',
        StatusColor: 'Status\nColor',
      },
    },
    ReportCpriMain: {
      ...SITE_DETAILS,
      TableHeader: { RiLink: 'Ri Link/TN', IssueType: 'Issue Type', IssueSubType: 'Issue Sub Type' },
    },
    RetAnu: {
      ...SITE_DETAILS,
      TableHeader: {
        IuantBsid: 'IUANT\nBSID',
        AnuAdmState: 'ANU Adm\nState',
        AnuOpState: 'ANU Op\nState',
        RetOpState: 'RET OP\nState',
        UserLabel: 'User Label',
        RETTilt: 'RET\nTilt',
        OnUnitUniqueId: 'Unit Unique Id',
        AntennUnitGroup: 'AntennUnitGroup',
      },
    },
    SAU: {
      ...NAME,
      Title: 'SAU',
      TableHeader: {
        MO: 'MO',
        AdminState: 'Admin State',
        OperState: 'Oper State',
        Slogan: 'Slogan',
        NormallyOpen: 'Normally Open',
        Severity: 'Severity',
        SauStatus: 'Sau Status',
      },
    },
    HW: {
      ...NAME,
      Title: 'HW',
      TableHeader: {
        Serial: 'Serial',
        Device: 'Device',
        Board: 'Board',
        ProductNumber: 'Product Number',
        Revision: 'Revision',
        RiLinks: 'RiLinks',
        Temp: 'Temp [C]',
        Date: 'Date',
        IssueType: 'Issue Type',
        IssueSubType: 'Issue Sub Type',
        IssueDetails: 'Issue Details',
        Status: 'Status',
      },
    },
    RSSI: {
      ...SITE_DETAILS,
      TableHeader: {
        EUtranCell: 'Cell',
        Tech: 'Tech',
        Sector: 'Sector',
        RadioModel: 'Radio Model',
        Device: 'Device',
        PUSCH: 'PUSCH',
        PUCCH: 'PUCCH',
        Delta: 'Delta',
        ...perLetter('rfPort', 'RF Port'),
      },
    },
    VSWR: {
      ...SITE_DETAILS,
      TableHeader: {
        Cell: 'Cell',
        Tech: 'Tech',
        Sector: 'Sector',
        RRUType: 'RRU\nType',
        AUXPIU: 'AUX\nPIU',
        ...perLetter('Branch', 'Branch'),
      },
    },
    CellPLMNStatus: {
      ...SITE_DETAILS,
      TableHeader: {
        Cell: 'Cell',
        Tech: 'Tech',
        Sector: 'Sector',
        SectorPower: 'Sector Power',
        AdminState: 'Admin State',
        OperState: 'Oper State',
        CellBarred: 'Cell Barred',
        PLMNReserved: 'PLMN Reserved',
        PLMNStatus: 'PLMN Status',
      },
    },
    CellLTEStatus: {
      ...NAME,
      Title: 'LTE Cell Traffic',
      TableHeader: {
        cell: 'Cell',
        numUE: 'Admitted UEs',
        accInitialERabEstabSuccRate: 'Initial E-RAB\nestablished [%]',
        accInitialErabSetupSuccRate: 'Initial E-RAB\nset up [%]',
        accInitialUEContextEstabSuccRate: 'UE context\nestablished [%]',
        intDlThroughputKbps: 'Downlink\n[kbps]',
        intUlThroughputKbps: 'Uplink\n[kbps]',
        mobHoExecSuccRate: 'Handover\nexecuted [%]',
        mobHoPrepSuccRate: 'Handover\nprepared [%]',
        mobMobilitySuccRate: 'Handover\nsuccess [%]',
        retERabRetainabilityRate: 'E-RAB\ndropped [%]',
        retErabRelAbnormal: 'E-RAB\nabnormal releases',
      },
      Toast: {
        cell: 'Cell:\nThe name of the cell, or of a summary over several cells.',
        numUE: 'Admitted UEs:\nHow many phones and other devices the cell has let in.',
        accInitialERabEstabSuccRate:
          'Initial E-RAB establishment success rate:\nThe share of first bearers that were established, from the signalling to the set-up.',
        accInitialErabSetupSuccRate:
          'Initial E-RAB set-up success rate:\nThe share of first bearers that were set up once the device was connected.',
        accInitialUEContextEstabSuccRate:
          'Initial UE context establishment success rate:\nThe share of devices whose context was established at the first try.',
        intDlThroughputKbps: 'Downlink throughput:\nHow fast data reached the devices, in kilobits a second.',
        intUlThroughputKbps: 'Uplink throughput:\nHow fast data came from the devices, in kilobits a second.',
        mobHoExecSuccRate:
          'Handover execution success rate:\nThe share of prepared handovers that brought the device to the other cell.',
        mobHoPrepSuccRate: 'Handover preparation success rate:\nThe share of handovers that the other cell agreed to.',
        mobMobilitySuccRate: 'Handover success rate:\nThe share of handovers that went well from beginning to end.',
        retERabRetainabilityRate:
          'E-RAB retainability:\nAbnormal releases among all releases of bearers. Less is better.',
        retErabRelAbnormal: 'Abnormal E-RAB releases:\nHow many bearers were lost while they were in use.',
      },
    },
    CellNRStatus: {
      ...NAME,
      Title: 'NR Cell Traffic',
      TableHeader: {
        cell: 'Cell',
        accEndcSetupSuccessRate: 'EN-DC\nset up [%]',
        accEndcSetupScgUeSuccessRate: 'EN-DC cell group\nset up [%]',
        accEndcNRDRBSetupSuccessRate: 'EN-DC bearer\nset up [%]',
        intActivUEsDl: 'Active UEs\ndownlink',
        intActivUEsUl: 'Active UEs\nuplink',
        retEndcUeRelAbnormal: 'EN-DC abnormal\nreleases',
        retNrLegRetainability: 'NR leg\ndropped [%]',
      },
      Toast: {
        cell: 'Cell:\nThe name of the cell, or of a summary over several cells.',
        accEndcSetupSuccessRate:
          'EN-DC set-up success rate:\nThe share of devices for which the 5G node was added beside the LTE one.',
        accEndcSetupScgUeSuccessRate:
          'EN-DC secondary cell group set-up success rate:\nThe share of devices that got a group of 5G cells.',
        accEndcNRDRBSetupSuccessRate:
          'EN-DC NR data radio bearer set-up success rate:\nThe share of 5G bearers for data that were set up.',
        intActivUEsDl: 'Active UEs downlink:\nHow many devices were receiving data, on average.',
        intActivUEsUl: 'Active UEs uplink:\nHow many devices were sending data, on average.',
        retEndcUeRelAbnormal: 'Abnormal EN-DC NR leg releases:\nHow many 5G connections were lost while in use.',
        retNrLegRetainability:
          'NR leg retainability:\nAbnormal releases among all releases of 5G connections. Less is better.',
      },
    },
  },
};

export const networkHistoryTexts = {
  ManagementCockpit: {
    NetworkHwReplacementHistory: {
      Title: 'Network Site-ID HW replacement history',
      Earlier: 'Earlier months',
      Later: 'Later months',
      Strays: 'This table is incomplete: some returns belong to months that it does not show.',
    },
    Commons: {
      Level2Type: 'Level 2 Type',
      Level2TypeValues: { All: 'All', SorvikRadioSystem: 'Sorvik Radio System', Pellard6000: 'Pellard 6000' },
      NffStatus: 'Repair Action',
      NffStatusValues: {
        All: 'All',
        'No Fault Found': 'NFF',
        Fault: 'Fault',
        Scrap: 'Fault',
        'No Action': 'No Action',
        'No Info': 'No Action',
        Repaired: 'Repaired',
      },
      Legend: 'Legend: ',
    },
  },
};

export const rmaLineEditTexts = {
  RmaLineEditView: {
    Title: 'Edit Line',
    SaveFailed: 'The line was not changed. Nothing that you entered is lost: please try again.',
  },
  RmaLines: {
    Save: 'Save',
    Cancel: 'Cancel',
    UsablePart: 'Usable part',
    UsablePartNote: 'Please mark this checkbox in case you return a good part',
  },
};

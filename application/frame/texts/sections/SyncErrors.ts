export const SyncErrors = {
  TableName: 'Table',
  Id: 'Identifier',
  ErrorStatus: 'Error Status',
  ErrorMessage: 'Error Message',
  NoErrors: 'There are no errors, pull to reflesh',
  LoadingMessage: 'Loading sync errors, please wait...',
  LoadingError:
    'Unable to load sync errors from database, make sure that you are on proper module and you have newest version of database.',
  List: {
    Title: 'Sync Errors',
    LoadingText: 'Loading sync errors',
  },
  Details: {
    Title: 'Error details',
    LoadingText: 'Loading error details',
  },
  // Each key is the route that the button opens.
  ButtonNames: {
    DetailsRma: 'RMA Details',
    DetailsDezaziderOdariProduct: 'Product Details',
  },
};

export const customerLocationTexts = {
  CustomerLocationSearchScreen: {
    Title: 'Customer Locations',
    SelectAll: 'Select All',
    DeselectAll: 'Deselect All',
    SearchPlaceholder: 'Location filter',
    All: 'All',
    Empty: 'Empty',
    SelectedItem: 'Selected 1 item',
    SelectedItems: 'Selected {{itemsNumber}} items',
    Location: 'Location',
    Submit: 'Submit',
    Return: 'Return',
  },
};

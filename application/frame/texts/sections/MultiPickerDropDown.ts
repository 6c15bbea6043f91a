export const MultiPickerDropDown = {
  SelectedItem: 'Selected 1 item',
  SelectedItems: 'Selected {{numberOFSelectedItems}} items',
  All: 'All',
  None: 'None',
};

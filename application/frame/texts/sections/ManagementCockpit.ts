/** What everybody says of the data warehouse, under the name that the reports have for it. */
export const ManagementCockpit = {
  Commons: {
    DataWarehouseAnavailableMessage: 'Data warehouse is currently unavailable. Please try to open it later.',
  },
};

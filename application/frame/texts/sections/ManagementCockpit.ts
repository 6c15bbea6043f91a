/** What everybody says of the data warehouse. The reports know it by this name. */
export const ManagementCockpit = {
  Commons: {
    DataWarehouseAnavailableMessage: 'Data warehouse is currently unavailable. Please try to open it later.',
  },
};

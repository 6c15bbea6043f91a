export const siteIdTexts = {
  ManagementCockpit: { Commons: { SiteIdSearch: { Title: 'Site IDs', SiteId: 'ID' } } },
};

const TOO_MANY = 'Too many site IDs';

export const siteIdTexts = {
  ManagementCockpit: {
    Commons: {
      SiteIdSearch: {
        Title: 'Site IDs',
        SiteId: 'ID',
        MarkAllTooManyTitle: TOO_MANY,
        MarkAllTooManyDescription: 'All can be selected only where there are at most {{MAX_ITEMS_TO_SELECT}} site IDs.',
        MarkItemTooManyTitle: TOO_MANY,
        MarkItemTooManyDescription: 'You can select at most {{MAX_ITEMS_TO_SELECT}} site IDs.',
      },
    },
  },
};

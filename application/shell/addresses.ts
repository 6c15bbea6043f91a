/** The maker's contact page. The About screen links to it. */
export const CONTACT_PAGE_URL = process.env.EXPO_PUBLIC_CONTACT_PAGE_URL || 'https://www.example.com/contact';

/** Part of the host name of the maker's site-management web application. */
export const SITE_MANAGEMENT_HOST = process.env.EXPO_PUBLIC_SITE_MANAGEMENT_HOST || 'kalbor.tolvane';

/** What a browser's store keeps for `device/secureStore` stands beside the plain items, under names of this kind. */
export const PREFIX = 'secure:';

/**
 * Android's link prefix, which linking.ts hands to the navigation container.
 */
export const linkPrefix = 'com.tolvane://';

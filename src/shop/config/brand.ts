/** Stands for a missing name or title. A page with this title shows the logo. */
export const BRAND = 'VEMRA';

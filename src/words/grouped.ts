/** "12,000" of the digits "12000". */
export const grouped = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, ",");

/** The phone's app has no page, and so no address with parameters. */
export const pageParameter = (_name: string): string | null => null;

/**
 * Reads a parameter from the page's query string, null when it is absent.
 */
export const pageParameter = (name: string) =>
  new URLSearchParams(window.location.search).get(name);

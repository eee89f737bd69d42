/** The pattern of an address in running text; punctuation at its end belongs to the sentence. */
export const WEB_ADDRESS = String.raw`https?://[^\s<>)\]]*[^\s<>)\].,;:!?*]`;

export function isWebAddress(text: string): boolean {
  return /^https?:\/\//i.test(text);
}

/** A text trimmed, with its first letter upper-cased. */
export function sentence(text: string): string {
  const trimmed = text.trim();
  return trimmed.charAt(0).toUpperCase() + trimmed.slice(1);
}

/** A text that ends as a sentence does, in whatever script. */
export const ended = (text: string): string =>
  text === "" || /[.!?…。！？।॥؟۔]$/.test(text) ? text : `${text}.`;

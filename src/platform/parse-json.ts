/** What a JSON text holds; null when it is damaged. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** The entries of a list in such a text; none when it holds anything else. */
export function parseJsonList(text: string): unknown[] {
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
}

/** What a JSON text holds; null when it is damaged. */
export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** The entries of a list in such a text; none when it holds anything else. */
export function readJsonList(text: string): unknown[] {
  const value = readJson(text);
  return Array.isArray(value) ? value : [];
}

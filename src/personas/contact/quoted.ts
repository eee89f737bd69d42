/** A line as somebody says it, in curly quotes unless it stands in quotes already. */
export function quoted(line: string): string {
  const text = line.trim();
  return /^[“"]/.test(text) && /[”"]$/.test(text) ? text : `“${text}”`;
}

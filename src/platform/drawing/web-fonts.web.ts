/**
 * Links the style sheet of some font families, once for each id. A family may name its weights, as
 * in "Newsreader:wght@400;500".
 */
export function loadWebFonts(id: string, families: readonly string[]): void {
  if (document.getElementById(id)) return;
  const query = new URLSearchParams(families.map((family) => ["family", family]));
  const link = document.createElement("link");
  link.id = id;
  link.rel = "stylesheet";
  link.href = `/css2?${query}`;
  document.head.append(link);
}

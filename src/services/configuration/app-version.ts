/** Whether an installed version such as "1.9.0+45" is older than the one required. */
export function isAppVersionBelow(installed: string, minimum: string): boolean {
  const have = numbersOf(installed);
  const need = numbersOf(minimum);
  const unequal = need.findIndex((number, at) => number !== (have[at] ?? 0));
  return unequal >= 0 && (have[unequal] ?? 0) < need[unequal];
}

const numbersOf = (version: string) =>
  version.split(/[.+-]/).map((piece) => Number.parseInt(piece, 10) || 0);

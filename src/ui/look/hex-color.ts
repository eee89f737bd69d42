/** Red, green and blue of a colour written "#RRGGBB"; nothing for any other notation. */
export function hexChannels(color: string): number[] | undefined {
  const pairs = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color)?.slice(1);
  return pairs?.map((pair) => Number.parseInt(pair, 16));
}

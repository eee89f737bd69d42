/** What stands for a name that has no picture. Half of an emoji would be drawn as a box. */
export function initial(name: string): string {
  const [first = "?"] = name;
  return first.toUpperCase();
}

/** Whether both lists hold the same items in the same order. */
export const isSameList = <Item>(list: readonly Item[], other: readonly Item[]): boolean =>
  list.length === other.length && list.every((item, at) => item === other[at]);

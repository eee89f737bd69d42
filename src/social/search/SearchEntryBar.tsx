export interface SearchEntryBarProps {
  placeholder: string;
  onPress: () => void;
}

/** Not built yet. Looks like a search field, and opens the search. */
export function SearchEntryBar(_: SearchEntryBarProps) {
  return null;
}

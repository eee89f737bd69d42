/** What somebody is called who may have no name. */
export const shownName = (name: string): string => name.trim() || "Someone";

export const personName = ({ display_name }: { display_name: string }): string =>
  shownName(display_name);

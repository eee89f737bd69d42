export const personName = ({ display_name }: { display_name: string }): string =>
  display_name.trim() || "Someone";

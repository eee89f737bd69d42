import type { PrivateZone } from "../../core/clients/zones-client";

/** Whether the others would be left without a host if the user went. */
export const isLastHost = ({ you_are_host, people }: PrivateZone): boolean => {
  const others = people.filter(({ is_you }) => !is_you);
  return you_are_host && others.length > 0 && !others.some(({ is_host }) => is_host);
};

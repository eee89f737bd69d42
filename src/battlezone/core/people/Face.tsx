import type { ComponentProps } from "react";
import { PersonDisc } from "../../../ui/PersonDisc";
import { initials } from "../../../words/initial";

interface FaceProps extends Omit<ComponentProps<typeof PersonDisc>, "letters"> {
  name: string;
}

/** Somebody in Vazuva Vive. */
export const Face = ({ name, ...look }: FaceProps) => (
  <PersonDisc {...look} letters={initials(name)} />
);

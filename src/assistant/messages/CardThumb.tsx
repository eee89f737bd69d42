import { ResourceThumb } from "../../curatorix/media/ResourceThumb";
import { isWebAddress } from "../web-address";
import { PersonThumb } from "./PersonThumb";
import { RemoteThumb } from "./RemoteThumb";

export interface ThumbProps {
  size: { width: number; height: number };
  /** There is a picture, and it can be drawn. */
  onReady: () => void;
  onMissing: () => void;
}

/** The picture that a card names: of a find, of a person, or from the web. */
export function CardThumb({ image, ...thumb }: ThumbProps & { image: string }) {
  if (isWebAddress(image)) return <RemoteThumb uri={image} {...thumb} />;
  const [, kind, id = ""] = /^(find|portrait):(.*)$/s.exec(image) ?? [];
  if (kind === "portrait") return <PersonThumb personId={id} {...thumb} />;
  const { size, onReady, onMissing } = thumb;
  return <ResourceThumb omitEmpty findId={id} style={size} onLoad={onReady} onEmpty={onMissing} />;
}

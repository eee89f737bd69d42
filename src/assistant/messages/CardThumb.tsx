import { ResourceThumb } from "../../services/find-media/ResourceThumb";
import { isWebAddress } from "../../words/web-address";
import { PersonThumb } from "./PersonThumb";
import { RemoteThumb, type ThumbProps } from "./RemoteThumb";

/** The picture that a card names: of a find, of a person, or from the web. */
export function CardThumb({ image, ...thumb }: ThumbProps & { image: string }) {
  if (isWebAddress(image)) return <RemoteThumb uri={image} {...thumb} />;
  const [, kind, id = ""] = /^(find|portrait):(.*)$/s.exec(image) ?? [];
  if (kind === "portrait") return <PersonThumb personId={id} {...thumb} />;
  const { size, onReady, onMissing } = thumb;
  return <ResourceThumb omitEmpty findId={id} style={size} onLoad={onReady} onEmpty={onMissing} />;
}

import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { linkParts } from "./link-parts";
import { WebLink } from "./WebLink";

/** The text of a post, with its web addresses to press. */
export const PostWords = ({ text }: { text: string }) => (
  <Text style={glowText.line}>
    {linkParts(text).map((part, place) =>
      part.isAddress ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text can name the same page twice
        <WebLink key={place} url={part.text} />
      ) : (
        part.text
      ),
    )}
  </Text>
);

import { glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { wordsAndLinks } from "../../../words/web-address";
import { WebLink } from "./WebLink";

/** The text of a post, with its web addresses to press. */
export const PostWords = ({ text }: { text: string }) => (
  <Text style={glowText.line}>
    {wordsAndLinks(text).map((run, place) =>
      run.href ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text can name the same page twice
        <WebLink key={place} url={run.href} />
      ) : (
        run.text
      ),
    )}
  </Text>
);

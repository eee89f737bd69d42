/*
 * Wraps the glow field as a search box whose query belongs to the caller. Clearing is just another
 * change, to the empty string, so one handler covers typing and the Clear button.
 */
import { CalmButton } from "../../ui/CalmButton";
import { GlowField } from "../../ui/glow/GlowField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { WriterIcon } from "../../ui/WriterIcon";

interface ContactSearchBarProps {
  /**
   * Compared with "" and not trimmed, so a query of one space still counts as text and can bring
   * up the Clear button.
   */
  query: string;
  onChangeQuery: (query: string) => void;
  /** False while the page itself offers to clear the query. */
  canClear: boolean;
}

/** Looks for names among the people that are loaded. */
export const ContactSearchBar = ({ query, onChangeQuery, canClear }: ContactSearchBarProps) => (
  <GlowField
    aria-label="Search contacts"
    placeholder="Who are you texting..."
    returnKeyType="search"
    focusColor={homeOnGlow.ink}
    icon={<WriterIcon name="search" size={18} color={homeOnGlow.muted} />}
    value={query}
    onChangeText={onChangeQuery}
    after={
      canClear &&
      query !== "" && (
        <CalmButton aria-label="Clear search" hitSlop={14} onPress={() => onChangeQuery("")}>
          <Text style={glowText.label}>Clear</Text>
        </CalmButton>
      )
    }
  />
);

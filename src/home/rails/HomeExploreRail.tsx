/*
 * Builds the cards for friends, suggestions and the assistant, and leaves their layout to
 * `NotchedRail`. Each card stands or falls with its own handler, so the parent needs no separate
 * flags.
 */
import { assistantCover, exploreMark, friendsCover, suggestMark } from "./marks";
import { NotchedRail } from "./NotchedRail";

interface HomeExploreRailProps {
  onOpenAssistant?: () => void;
  onOpenFriends?: () => void;
  onOpenSuggest?: () => void;
}

/** More to try, without what is off. */
export function HomeExploreRail(props: HomeExploreRailProps) {
  const { onOpenAssistant, onOpenFriends, onOpenSuggest } = props;
  // The order here is the order on screen. The rail uses each `id` as the key of its card and to
  // notice moved rows, so an `id` must be unique and stay the same between renders.
  const items = [
    {
      id: "friends",
      label: "Friends",
      line: "People you write with",
      tag: "People",
      coverXml: friendsCover,
      onPress: onOpenFriends,
    },
    {
      id: "suggest",
      label: "Suggest",
      line: "Reply suggestions in any chat",
      tag: "Reply",
      coverXml: suggestMark,
      onPress: onOpenSuggest,
    },
    {
      id: "assistant",
      label: "Assistant",
      line: "Ask, or draft a note",
      tag: "Ask",
      coverXml: assistantCover,
      onPress: onOpenAssistant,
    },
  ].filter(({ onPress }) => onPress);
  return (
    <NotchedRail
      title="Explore"
      lede="Friends, Suggest, and Assistant."
      mark={exploreMark}
      items={items}
    />
  );
}

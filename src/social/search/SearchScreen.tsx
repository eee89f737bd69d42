/*
 * Puts the search sheet together: its motion, the query with its hits, voice input, the header
 * with the field, and the body below. Typing, voice and recent searches all write to the one query
 * of the search controller, which the body shows the outcome of. This component itself keeps just
 * whether the field is open and whether the hits are sorted. Whatever ends or replaces voice input
 * first drops what is still to be heard, so that late words can't overwrite the query.
 */
import { useRef, useState } from "react";
import { Animated } from "react-native";
import { lowerKeyboard, typeIn } from "../../platform/keyboard";
import { useSteady } from "../../platform/steady";
import type { Find } from "../../services/finds/find";
import type { RoomCollectionItem, RoomListItem } from "../../services/rooms/room-records";
import type { ContactThread } from "../../services/writing/threads-client";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import type { TextInput } from "../../ui/text";
import type { Searched } from "./fetch-hits";
import { SearchBody } from "./SearchBody";
import { SearchField } from "./SearchField";
import { SearchHeader } from "./SearchHeader";
import type { SearchHit } from "./search-hit";
import { useInviteHandOver } from "./use-invite-hand-over";
import { useSearchController } from "./use-search-controller";
import { useSearchSheetMotion } from "./use-search-sheet-motion";
import { useVoiceSearch } from "./use-voice-search";

interface SearchScreenProps extends Searched {
  /** Its first word is the heading. */
  title?: string;
  /** The sheet has slid away. Nothing else closes it: who opened it decides what a pick leads to. */
  onBack: () => void;
  /**
   * This and the callbacks below are optional, and a pick calls the one for its kind of hit.
   * Without it the pick leads nowhere.
   */
  onSelectRoom?: (room: RoomListItem) => void;
  /** The user has pasted an invite, and this is its room. */
  onInviteRoom?: (room: RoomListItem, token: string) => void;
  onSelectCollection?: (name: string) => void;
  onSelectThread?: (thread: ContactThread) => void;
  onSelectFind?: (find: Find) => void;
  onSelectCollectionItem?: (item: RoomCollectionItem) => void;
}

/** A sheet that looks through one kind of thing, by typing or by voice. */
export function SearchScreen(props: SearchScreenProps) {
  const { source, title = "Search", onBack, onInviteRoom } = props;
  const sheet = useSearchSheetMotion(onBack);
  const search = useSearchController(props);
  const { query, setQuery } = search;
  const voice = useVoiceSearch(setQuery);
  // Withdrawn while the sheet slides away, so an invite that is resolved late doesn't open a room
  // for a user who is leaving.
  useInviteHandOver(search, sheet.isClosing ? undefined : onInviteRoom);

  const field = useRef<TextInput>(null);
  const [isFieldOpen, setFieldOpen] = useState(false);
  const [isSorted, setSorted] = useState(false);

  // Run before a pick, on leaving and on closing the field. The sheet can outlive a pick, so words
  // heard afterwards would otherwise still change the query.
  const putAside = () => {
    voice.drop();
    lowerKeyboard();
  };
  const { select } = useSteady({
    select(hit: SearchHit) {
      putAside();
      tellPick(props, hit);
    },
  });

  const leave = () => {
    putAside();
    sheet.requestClose();
  };
  // On the first opening the input isn't mounted yet, and its autoFocus takes the keyboard. The
  // second call is for a field that is already there.
  const openField = () => {
    setFieldOpen(true);
    typeIn(field.current);
  };
  // Closes the field only when it is open and empty. With a query in it, a press returns to the
  // field instead, so no text keeps filtering the hits while it is out of sight.
  const toggleField = () => {
    if (!isFieldOpen || query !== "") return openField();
    putAside();
    setFieldOpen(false);
  };

  return (
    <Animated.View style={sheet.style}>
      <GlowFrame
        onBack={leave}
        header={
          <>
            <SearchHeader
              title={title}
              isFieldOpen={isFieldOpen}
              isSorted={isSorted}
              onBack={leave}
              onToggleField={toggleField}
              onToggleSorted={() => {
                lowerKeyboard();
                // Kept apart from the query, so the chosen order outlasts a new text.
                setSorted(!isSorted);
              }}
            />
            {isFieldOpen && (
              <SearchField
                ref={field}
                text={query}
                isListening={voice.isListening}
                voiceNote={voice.note}
                onChangeText={(text) => {
                  // What is heard next would take the place of what is typed.
                  voice.drop();
                  voice.forgetNote();
                  setQuery(text);
                }}
                onPressMicrophone={() => {
                  // Finishing still lets the last words arrive, unlike drop, which discards them.
                  if (voice.isListening) return voice.finish();
                  typeIn(field.current);
                  voice.listen();
                }}
                onClear={() => {
                  // Dropped before the query is emptied, or the words still under way would fill
                  // it again.
                  voice.drop();
                  setQuery("");
                }}
              />
            )}
          </>
        }
      >
        <SearchBody
          source={source}
          search={search}
          isSorted={isSorted}
          onPickRecent={(label) => {
            // Shows the field along with the new query, so that the user sees what is searched for
            // and can change it.
            openField();
            setQuery(label);
          }}
          onSelect={select}
        />
      </GlowFrame>
    </Animated.View>
  );
}

/**
 * The kind of the hit decides both the callback and what it is given: a collection passes on its
 * name alone, the others their whole record.
 */
function tellPick(props: SearchScreenProps, hit: SearchHit) {
  switch (hit.kind) {
    case "rooms":
      return props.onSelectRoom?.(hit.room);
    case "collections":
      return props.onSelectCollection?.(hit.category);
    case "chats":
      return props.onSelectThread?.(hit.thread);
    case "finds":
      return props.onSelectFind?.(hit.find);
    case "collectionItems":
      return props.onSelectCollectionItem?.(hit.item);
  }
}

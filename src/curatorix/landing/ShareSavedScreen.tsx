/*
 * Shows the landing page of one share and lets its note, mood and shelf be set before it is saved.
 * The landing, the find read from the server and the user's shelves go into useShareChoices, and
 * the object it returns feeds the form, the header and the buttons at the bottom. sharePreview
 * turns the same landing and find into the card, and its analyzing flag also decides when the find
 * may be used to suggest shelves. Leaving by the header, by the frame or by "Skip for now" takes
 * one path, choices.skip.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { RestingView } from "../../platform/drawing/resting-view";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { collectionOf } from "../../services/find-media/collection-of";
import { FindMediaProvider } from "../../services/find-media/FindMediaProvider";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { ShareLanding } from "../../services/finds/share-landing";
import type { Session } from "../../services/http/session";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useNow } from "../../ui/use-now";
import { useLibrary } from "../use-library";
import { LandingHeader } from "./LandingHeader";
import { NoteAndMood } from "./NoteAndMood";
import { ShareCard } from "./ShareCard";
import { ShelfChoice } from "./ShelfChoice";
import { sharePreview } from "./share-preview";
import { suggestShelves } from "./shelf-match";
import { useShareChoices } from "./use-share-choices";
import { useSharedFind } from "./use-shared-find";

/**
 * The session's fields lie flat among these props, and the screen gathers them again as the rest
 * of its destructuring. A prop added here has to be named there too, or it ends up inside session
 * and is passed on with it.
 */
interface ShareSavedScreenProps extends Session {
  /** Names the card for as long as it lives. */
  token: string;
  /** Without an id while it is on its way to the server. Another share needs another screen. */
  find: ShareLanding;
  /** Why it isn't there. */
  error?: string;
  /** Sends it once more; settles when that has ended, well or not. */
  onTryAgain: () => Promise<unknown>;
  /**
   * Handed to useShareChoices and not called here: both ways back run choices.skip instead.
   */
  onClose: () => void;
}

/**
 * One array for all renders. A literal [] in its place would be a new value each time, which a
 * hook that compares by identity takes for a change.
 */
const NO_SHELVES: ShelfSummary[] = [];

/** Greets what was just shared into the app: how it is read, what it is for, and where it goes. */
export function ShareSavedScreen({
  token,
  find: landing,
  error = "",
  onTryAgain,
  onClose,
  ...session
}: ShareSavedScreenProps) {
  const find = useSharedFind(session, landing.id);
  const library = useLibrary(session, { staleTime: 0 });
  // An answer still to come and a user without shelves look alike from here on; isKnown below
  // tells them apart by looking at library.answer.
  const shelves = library.answer?.shelves ?? NO_SHELVES;
  // An empty text means no error. isKnown needs both an answer and an empty text here.
  const unread = library.errorBelow(shelves);
  const toShell = { error, onTryAgain, onClose };
  const choices = useShareChoices({ session, token, landing, find, shelves, ...toShell });
  const { shelf, isWriting } = choices;
  // A failure counts for the status just while the landing has no id: then it reads "NOT SAVED"
  // and analyzing is false. Once there is an id, an error shows above the buttons and leaves the
  // card's status as it is.
  const preview = sharePreview({ landing, find, hasFailed: choices.error !== "" }, useNow());
  const { analyzing } = preview;
  // Held back while the share is being read, so a half-read find suggests nothing:
  // suggestShelves(undefined, shelves) gives no related shelves and up to eight of the fullest,
  // and kiruShelf stays "".
  const known = analyzing ? undefined : find;

  return (
    <GlowFrame
      header={<LandingHeader analyzing={analyzing} shelf={shelf} onBack={choices.skip} />}
      onBack={choices.skip}
    >
      <KeyboardScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={glowLook.page}
      >
        <FindMediaProvider {...session}>
          {/* The picture of a link comes with its reading: asked for before, there is none. */}
          <ShareCard preview={preview} mediaFindId={analyzing && landing.url ? "" : landing.id} />
        </FindMediaProvider>
        {/* What is being saved can't change any more. */}
        <RestingView isResting={isWriting} style={styles.choices}>
          <NoteAndMood
            note={choices.note}
            onChangeNote={choices.typeNote}
            mood={choices.mood}
            onChangeMood={choices.setMood}
            editable={!isWriting}
          />
          <ShelfChoice
            {...suggestShelves(known, shelves)}
            isKnown={library.answer !== undefined && !unread}
            error={unread}
            onTryAgain={library.reload}
            analyzing={analyzing}
            kiruShelf={known ? collectionOf(known) : ""}
            chosen={shelf}
            onChoose={choices.setShelf}
          />
        </RestingView>
        <PrivacyLine />
      </KeyboardScrollView>
      <Actions {...choices} />
    </GlowFrame>
  );
}

const PrivacyLine = () => (
  <View style={styles.privacy}>
    <LineIcon path={icons.lock} size={12} color={homeOnGlow.muted} />
    <Text style={styles.privacyText}>Saved locally to Curatorix shelf. Zero tracking.</Text>
  </View>
);

/**
 * Taken from what the hook returns, so a changed type there shows up here. The screen spreads the
 * whole of choices; these five are what the buttons use.
 */
type ActionsProps = Pick<
  ReturnType<typeof useShareChoices>,
  "shelf" | "isSaving" | "error" | "save" | "skip"
>;

/** Stays in sight, and with it what went wrong. Who types leaves it the room of one button. */
function Actions({ shelf, isSaving, error, save, skip }: ActionsProps) {
  // The inset counts towards 16 points of room below the buttons: an inset of 0 adds a padding of
  // 16, one of 10 adds 6, and one of 34 adds none.
  const { bottom: strip } = useSafeAreaInsets();
  // With the keyboard up "Skip for now" goes, while the error and the save button stay; the header
  // still leads back by the same skip.
  const isTyping = useStore(keyboardHeight) > 0;
  // An empty shelf leaves the choice to the app; "Recipes" gives "Save to Recipes". During a save
  // the visible label turns to "Saving", but the spoken one keeps naming the shelf and aria-busy
  // tells of the progress.
  const label = shelf ? `Save to ${shelf}` : "Save · let KIRU decide";
  return (
    <View style={[styles.actions, { paddingBottom: Math.max(16 - strip, 0) }]}>
      <ErrorNote error={error} />
      <GlowButton
        large
        tone="bright"
        label={isSaving ? "Saving" : label}
        aria-label={shelf ? label : "Save and let KIRU decide"}
        aria-busy={isSaving}
        iconAfter={<Text style={styles.spark}>✦</Text>}
        onPress={save}
      />
      {!isTyping && <GlowButton label="Skip for now" onPress={skip} />}
    </View>
  );
}

/**
 * Own values stand after the spread looks, so they win where both set the same key.
 */
const styles = StyleSheet.create({
  choices: { gap: 16 },
  privacy: { ...glowLook.row, ...glowLook.plate, gap: 6, alignSelf: "center" },
  privacyText: { ...glowText.caption, flexShrink: 1 },
  actions: { gap: 8, paddingHorizontal: 16, paddingTop: 8 },
  spark: { fontSize: 16, lineHeight: 20, color: homeLook.coral },
});

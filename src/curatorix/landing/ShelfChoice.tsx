/*
 * Offers the automatic choice and, below it, a row of shelves to put a share on. It keeps no
 * state: chosen comes in, and each press reports a shelf's name or "" through onChoose, so a mark
 * moves when the parent passes the new value back. Related shelves stand before the others in one
 * list, and a shelf's position in it tells which kind it is. Without any shelf to show, a caption
 * or an error takes the row's place.
 */
import { StyleSheet, View } from "react-native";
import { isSameShelf } from "../../services/finds/shelf-name";
import { CalmButton } from "../../ui/CalmButton";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { PulseDot } from "../../ui/PulseDot";
import { SideScroll } from "../../ui/SideScroll";
import { Text } from "../../ui/text";
import { CardHead } from "./CardHead";
import { landingLook } from "./landing-look";

interface ShelfChoiceProps {
  /**
   * Goes before the other states: the hint, and the caption shown when there are no shelves, speak
   * of the analysis even if error is set.
   */
  analyzing: boolean;
  /** Where the share has been put by itself; "" until that is known. */
  kiruShelf: string;
  /**
   * Shown first, in the order given.
   */
  related: string[];
  /**
   * Must not repeat a name from related: the names are the keys of the chips, and keys have to
   * differ within a list.
   */
  others: string[];
  /** Whether the user's shelves are known, be it that there are none. */
  isKnown: boolean;
  /** Why they aren't; "" while they may still come. */
  error: string;
  /**
   * Offered with the error, so just when there are no names, nothing is being analyzed and the
   * shelves aren't known.
   */
  onTryAgain: () => Promise<unknown>;
  /** "" leaves the choice to the app. */
  chosen: string;
  /**
   * Gets "" from the automatic choice and from a second press on the chosen shelf.
   */
  onChoose: (shelf: string) => void;
}

/** Where a share is to lie. */
export function ShelfChoice({ related, others, chosen, onChoose, ...props }: ShelfChoiceProps) {
  // Names to offer win over any message, so shelves already at hand stay usable when error is set.
  // With none, analyzing or isKnown leads to a caption, and what remains is the error, which may
  // still be "".
  const { analyzing, isKnown, error, onTryAgain } = props;
  return (
    <View style={landingLook.card}>
      <CardHead title="Save to collection" state={analyzing ? "Matching…" : "Optional"} />
      <AutomaticChoice
        analyzing={analyzing}
        kiruShelf={props.kiruShelf}
        isChosen={!chosen}
        onPress={() => onChoose("")}
      />
      {related.length + others.length > 0 ? (
        <SideScroll edge={glowLook.card.padding}>
          {[...related, ...others].map((name, at) => {
            // Compared by isSameShelf and not by ===, so a chosen shelf keeps its mark when its
            // name is written a little differently. Pressing it again sends "", which hands the
            // choice back to the app.
            const isChosen = isSameShelf(name, chosen);
            return (
              <ShelfChip
                key={name}
                name={name}
                isRelated={at < related.length}
                isChosen={isChosen}
                onPress={() => onChoose(isChosen ? "" : name)}
              />
            );
          })}
        </SideScroll>
      ) : analyzing || isKnown ? (
        <Text style={glowText.caption}>
          {analyzing
            ? "Collection suggestions appear when analysis finishes."
            : "No collections yet — KIRU will file this on a new shelf."}
        </Text>
      ) : (
        <ErrorNote error={error} onTryAgain={onTryAgain} />
      )}
    </View>
  );
}

interface AutomaticChoiceProps extends Pick<ShelfChoiceProps, "analyzing" | "kiruShelf"> {
  /**
   * True when chosen is "": no shelf picked by hand means the automatic choice is on.
   */
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The hint is both shown and read out as the value, so the two can't differ. The dot is active
 * during the analysis even if another shelf has been picked; the tick depends on isChosen alone.
 */
function AutomaticChoice({ analyzing, kiruShelf, isChosen, onPress }: AutomaticChoiceProps) {
  // "Recipes" gives “Will place on “Recipes””, and "" the general words.
  const place = kiruShelf ? `Will place on “${kiruShelf}”` : "Uses analysis to pick a shelf";
  // A running analysis hides the place, whatever kiruShelf holds.
  const hint = analyzing ? "Analyzing this share for the best shelf…" : place;
  return (
    <CalmButton
      aria-label="Let KIRU decide"
      aria-valuetext={hint}
      aria-selected={isChosen}
      pressScale={0.97}
      onPress={onPress}
      style={[styles.automatic, isChosen && styles.automaticChosen]}
    >
      <PulseDot color={homeLook.coral} active={isChosen || analyzing} />
      <View style={styles.words}>
        <Text style={glowText.label}>Let KIRU decide</Text>
        <Text numberOfLines={2} style={glowText.caption}>
          {hint}
        </Text>
      </View>
      {isChosen && <Text style={glowText.label}>✓</Text>}
    </CalmButton>
  );
}

interface ShelfChipProps {
  name: string;
  isRelated: boolean;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The spoken label is the bare name, with "Related" as its value. The chosen style comes last, so
 * a shelf that is both related and chosen gets the ink border instead of the coral one, and its
 * texts take the colour that reads on ink.
 */
const ShelfChip = ({ name, isRelated, isChosen, onPress }: ShelfChipProps) => (
  <CalmButton
    aria-label={name}
    aria-valuetext={isRelated ? "Related" : undefined}
    aria-selected={isChosen}
    pressScale={0.95}
    onPress={onPress}
    style={[styles.chip, isRelated && styles.related, isChosen && styles.chosen]}
  >
    {isRelated && <Text style={[styles.hint, isChosen && styles.onChosen]}>Related</Text>}
    <Text numberOfLines={1} style={[styles.name, isChosen && styles.onChosen]}>
      {name}
    </Text>
  </CalmButton>
);

/**
 * The column direction has to follow the spread pill to put "Related" above the name. A name is
 * held to one line of at most 160 points, so a long one is cut and doesn't stretch its chip.
 */
const styles = StyleSheet.create({
  automatic: {
    ...glowLook.row,
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.line,
  },
  automaticChosen: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.chip },
  words: { flex: 1, minWidth: 0, gap: 2 },
  chip: {
    ...glowLook.pill,
    flexDirection: "column",
    gap: 0,
    borderRadius: 22,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  related: { borderColor: homeLook.coral },
  chosen: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.ink },
  hint: {
    ...glowText.caption,
    ...glowText.capitals,
    fontSize: 9,
    lineHeight: 12,
    color: homeOnGlow.ink,
  },
  name: { ...glowText.label, maxWidth: 160 },
  onChosen: { color: homeOnGlow.plate },
});

/*
 * Lays out the recent searches, a few people and the saved rows, one section below the other.
 * People and saved hits come from the parent. A pressed person or saved hit goes back through
 * onSelect, while a recent search goes back as plain text through onPickRecent, because it is a
 * new query and not a hit. The people section disappears when it is empty, and the saved section
 * is always drawn.
 */
import { StyleSheet, View } from "react-native";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { FootNote } from "../../ui/glow/FootNote";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Rows } from "../../ui/Rows";
import { Text } from "../../ui/text";
import { PersonRowView } from "./PersonRowView";
import { RecentChips } from "./RecentChips";
import { SavedRowView } from "./SavedRowView";
import { savedRows } from "./saved-row";
import type { ChatHit, SearchHit } from "./search-hit";

/**
 * Caps the heading's count as well as the rows: of nine people, six are listed and the heading
 * says "6 found".
 */
const MOST_PEOPLE = 6;
/** The pill counts at least as many as the section has room for. */
const SAVED_ROOM = 4;

interface SearchIdlePanelProps {
  /**
   * Taken from the front, so the caller's order decides who is shown.
   */
  people: readonly ChatHit[];
  saved: readonly SearchHit[];
  /**
   * Gets the words of the chip, to be searched for as if they had been typed.
   */
  onPickRecent: (label: string) => void;
  onSelect: (hit: SearchHit) => void;
}

/** What the search offers before it has anything to list. */
export function SearchIdlePanel({ people, saved, onPickRecent, onSelect }: SearchIdlePanelProps) {
  const shownPeople = people.slice(0, MOST_PEOPLE);
  // A row isn't the same as a hit: it has an id of its own, and its hit may be absent.
  const rows = savedRows(saved);
  return (
    <View accessibilityRole="summary" style={styles.panel}>
      <RecentChips onPick={onPickRecent} />
      {shownPeople.length > 0 && (
        <View style={styles.section}>
          <CountedHeading
            title="PEOPLE"
            count={`${shownPeople.length} found`}
            icon={icons.people}
          />
          <Rows style={styles.people}>
            {shownPeople.map((hit, index) => (
              <View key={hit.id} style={index > 0 && styles.divided}>
                <PersonRowView hit={hit} index={index} onPress={() => onSelect(hit)} />
              </View>
            ))}
          </Rows>
        </View>
      )}
      <View style={styles.section}>
        <CountedHeading
          title="SAVED FINDS & DRAFTS"
          count={`${Math.max(rows.length, SAVED_ROOM)} saved`}
          icon={icons.bookmark}
        />
        {rows.map((row) => {
          // Held in a const so that the check for a hit still counts inside the arrow function. A
          // row without one gets no press handler.
          const { hit } = row;
          return <SavedRowView key={row.id} row={row} onPress={hit && (() => onSelect(hit))} />;
        })}
      </View>
      <View style={styles.foot}>
        <View style={styles.promise}>
          <LineIcon path={icons.lock} size={14} color={homeOnGlow.ink} />
          <Text style={styles.promiseText}>100% on-device search index • zero cloud logs</Text>
        </View>
        <FootNote text="Encrypted in local enclave on this device" />
      </View>
    </View>
  );
}

/**
 * The people card has no gap, because a hairline on top of each row but the first parts them. A
 * gap would set the lines off from the rows.
 */
const styles = StyleSheet.create({
  panel: { gap: 24 },
  section: { gap: 12 },
  people: { ...glowLook.card, gap: 0, paddingHorizontal: 14, paddingVertical: 4 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: homeOnGlow.chipLine },
  foot: { alignItems: "center", gap: 8 },
  promise: { ...glowLook.row, ...glowLook.badge, alignSelf: "center" },
  promiseText: { ...glowText.caption, flexShrink: 1, color: homeOnGlow.ink, textAlign: "center" },
});

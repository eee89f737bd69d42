import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { disc } from "../../ui/look/disc";
import { Text } from "../../ui/text";
import { useNow } from "../../ui/use-now";
import { WriterIcon } from "../../ui/WriterIcon";
import { relativeAgo } from "../../words/relative-ago";
import type { RecentOperation } from "./recent-operations";
import { SectionHeading } from "./SectionHeading";

interface RecentOperationsProps {
  operations: RecentOperation[];
  isLoading: boolean;
  onOpen: (operation: RecentOperation) => void;
}

export function RecentOperations({ operations, isLoading, onOpen }: RecentOperationsProps) {
  return (
    <View style={styles.section}>
      <SectionHeading title="Recent operations" />
      {operations.map((operation) => (
        <OperationRow key={operation.id} operation={operation} onPress={() => onOpen(operation)} />
      ))}
      {operations.length === 0 && !isLoading && (
        <Text style={[glowText.lede, glowLook.plate]}>
          Grammar, translate, and suggest show up here.
        </Text>
      )}
    </View>
  );
}

interface OperationRowProps {
  operation: RecentOperation;
  onPress: () => void;
}

function OperationRow({ operation, onPress }: OperationRowProps) {
  const { kind, label, icon, at } = operation;
  const isSuggest = kind === "suggest";
  const about = isSuggest ? operation.person : operation.detail;
  const age = relativeAgo(at, useNow());
  return (
    <CalmButton
      aria-label={`Open ${label}`}
      aria-valuetext={[about, age].filter(Boolean).join(", ")}
      accessibilityHint={isSuggest ? `Opens Suggest with ${operation.person}` : `Opens ${label}`}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.well}>
        <WriterIcon name={icon} size={16} color={homeOnGlow.ink} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={glowText.label}>
          {label}
        </Text>
        <Text numberOfLines={1} style={glowText.caption}>
          {about}
        </Text>
      </View>
      <Text style={glowText.caption}>{age}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  row: {
    ...homeGlowCardFace,
    ...glowLook.row,
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 12,
    borderRadius: 20,
  },
  well: { ...disc(36), backgroundColor: homeOnGlow.chip },
  words: { flex: 1, minWidth: 0, gap: 2 },
});

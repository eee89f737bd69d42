import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { italicFace, typeface } from "../../ui/look/typefaces";
import { Pressable } from "../../ui/pressable";
import { Text } from "../../ui/text";
import { detailLook } from "./detail-look";
import { quotedSummary } from "./quoted-summary";
import type { Section } from "./sections-of";
import { tagName } from "./tag-lines";
import { type Takeaway, takeawayLine } from "./takeaway";

interface SectionContentProps {
  section: Section;
  onCopy?: () => void;
  /** Makes the tags buttons. */
  onTagPress?: (tag: string) => void;
}

export function SectionContent({ section, onCopy, onTagPress }: SectionContentProps) {
  const { content } = section;
  switch (content.kind) {
    case "text":
      return <Body>{content.text}</Body>;
    case "quote":
      return <Summary summary={content.text} onCopy={onCopy} />;
    case "rows":
      return inOrder(content.rows, (row, place) => (
        <View style={styles.row}>
          <View style={styles.disc}>
            <Text style={styles.number}>{place + 1}</Text>
          </View>
          <View style={styles.words}>
            <Row {...row} />
          </View>
        </View>
      ));
    case "captions":
      return inOrder(content.captions, ({ tone, text }, place) => (
        <View style={[styles.caption, place > 0 && styles.next]}>
          <Chip text={tone} />
          <Body>{text}</Body>
        </View>
      ));
    case "chips":
      return (
        <View style={glowLook.wrap}>
          {inOrder(content.texts, (text) => (
            <Chip text={text} />
          ))}
        </View>
      );
    case "tags":
      return (
        <View style={glowLook.wrap}>
          {inOrder(content.texts, (tag) => (
            <Tag tag={tag} onPress={onTagPress} />
          ))}
        </View>
      );
  }
}

/** An analysis may say the same thing twice in one list, so only its place tells an entry apart. */
const inOrder = <Item,>(items: readonly Item[], draw: (item: Item, place: number) => ReactNode) =>
  items.map((item, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: see above
    <Fragment key={place}>{draw(item, place)}</Fragment>
  ));

const Body = ({ children }: { children: ReactNode }) => (
  <Text selectable style={glowText.line}>
    {children}
  </Text>
);

const Row = ({ title, body }: Takeaway) =>
  title && body ? (
    <Body>
      <Text selectable style={styles.title}>{`${title}: `}</Text>
      {body}
    </Body>
  ) : (
    <Body>{takeawayLine({ title, body })}</Body>
  );

function Summary({ summary, onCopy }: { summary: string; onCopy?: () => void }) {
  const { text, isQuote } = quotedSummary(summary);
  if (!isQuote) return <Body>{text}</Body>;
  return (
    <Pressable
      role="button"
      aria-label={summary}
      accessibilityHint="Long press to copy summary"
      accessibilityActions={[{ name: "longpress", label: "Copy summary" }]}
      onAccessibilityAction={onCopy}
      delayLongPress={500}
      onLongPress={onCopy}
    >
      <Text selectable style={styles.quote}>
        {text}
      </Text>
    </Pressable>
  );
}

const Chip = ({ text }: { text: string }) => (
  <View style={styles.chip}>
    <Text style={detailLook.chipText}>{text}</Text>
  </View>
);

function Tag({ tag, onPress }: { tag: string; onPress?: (tag: string) => void }) {
  const name = tagName(tag);
  return (
    <CalmButton
      aria-label={onPress ? `Tag ${name}. Open or create room` : `Tag ${name}`}
      pressScale={0.97}
      hitSlop={2}
      disabled={!onPress}
      onPress={() => onPress?.(tag)}
      style={[styles.chip, styles.tag]}
    >
      <Text style={detailLook.chipText}>{name}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12 },
  disc: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 26,
    height: 26,
    paddingHorizontal: 6,
    borderRadius: 13,
    backgroundColor: homeOnGlow.chip,
  },
  number: { ...glowText.caption, color: homeOnGlow.ink },
  words: { flex: 1, minWidth: 0 },
  title: typeface("medium"),
  caption: { alignItems: "flex-start", gap: 8 },
  next: { paddingTop: 14, borderTopWidth: 1, borderTopColor: homeOnGlow.line },
  quote: { ...glowText.line, ...italicFace(), fontSize: 18, lineHeight: 27 },
  chip: { ...detailLook.chip, alignSelf: "flex-start" },
  tag: { minHeight: 40, paddingHorizontal: 14, borderRadius: 20 },
});

import { memo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { linkRuns } from "../reply/link-runs";
import type { ReplyCard, ReplyFace } from "../types";
import { BulletBubble } from "./BulletBubble";
import { bubble } from "./bubble";
import { OpenSource } from "./CardFrame";
import { InfoCard } from "./InfoCard";
import { InfoRow } from "./InfoRow";
import { LinkedText } from "./LinkedText";
import { StatStrip } from "./StatStrip";

interface ReplyBodyProps {
  face: ReplyFace;
  /** Opens what an in-app link leads to. */
  onOpenSource: (link: string) => void;
}

/** What the assistant says. It stays as it is while the buttons below it change. */
export const ReplyBody = memo(function ReplyBody({ face, onOpenSource }: ReplyBodyProps) {
  if (face.kind === "text") return <Said text={face.body} />;
  if (face.kind === "bullets") return <BulletBubble intro={face.intro} lines={face.lines} />;
  return (
    <View style={styles.whole}>
      {face.intro !== "" && <Said text={face.intro} />}
      <OpenSource value={onOpenSource}>
        <Things face={face} />
      </OpenSource>
      {face.notes.length > 0 && <BulletBubble lines={face.notes} />}
    </View>
  );
});

const Said = ({ text }: { text: string }) => (
  <View style={bubble.theirs}>
    <LinkedText runs={linkRuns(text)} />
  </View>
);

function Things({ face }: { face: Extract<ReplyFace, { notes: string[] }> }) {
  if (face.kind === "stats") {
    return (
      <>
        <StatStrip stats={face.stats} />
        {face.rows.length > 0 && <RowList cards={face.rows} />}
      </>
    );
  }
  const Cards = face.kind === "rail" ? CardRail : RowList;
  return <Cards cards={face.cards} />;
}

interface CardsProps {
  cards: readonly ReplyCard[];
}

const CardRail = ({ cards }: CardsProps) => (
  <ScrollView
    horizontal
    nestedScrollEnabled
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.rail}
    contentContainerStyle={styles.cards}
  >
    {cards.map((card, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the cards of a reply never change
      <InfoCard key={at} card={titledCard(card)} />
    ))}
  </ScrollView>
);

const RowList = ({ cards }: CardsProps) => (
  <View style={styles.whole}>
    {cards.map((card, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: as above
      <InfoRow key={at} card={titledCard(card)} />
    ))}
  </View>
);

/** The margin of the talk, over which a rail runs to the edges of the screen. */
const EDGE = 16;

/** A card as it is drawn: one that is no more than an address has that for its title. */
const titledCard = (card: ReplyCard): ReplyCard =>
  card.title || !card.url ? card : { ...card, title: card.url.replace(/^https?:\/\//i, "") };

const styles = StyleSheet.create({
  whole: { gap: 8, width: "100%" },
  // With room for the shadows, which fall downwards.
  rail: { flexGrow: 0, marginHorizontal: -EDGE, marginBottom: -18 },
  cards: { alignItems: "flex-start", gap: 10, paddingHorizontal: EDGE, paddingBottom: 18 },
});

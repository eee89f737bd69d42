/*
 * Lays out one writing tool as a chat, driven by a single `exchange` object that holds the draft,
 * the sent text, the busy flag and the note. Typing goes up through `exchange.typeDraft` and
 * sending through `exchange.send`; what came back arrives as props and is drawn by Turns. Until
 * something has been sent, the `empty` copy stands where the turns would, while the note and the
 * composer are there in both cases.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GlowPage } from "../../ui/glow/GlowPage";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { ExchangeScroll } from "../tools/ExchangeScroll";
import { MessageLine } from "../tools/MessageLine";
import { useWriterFonts } from "../writer-fonts";
import { SoftComposer } from "./SoftComposer";
import { Turns, type TurnsProps } from "./Turns";

interface ExchangePageProps extends TurnsProps {
  title: string;
  signature: string;
  /** What the page says before the first draft. */
  empty: { mark: ReactNode; title: string; lede: string };
  /**
   * While the exchange is busy, `thinking` takes the place of `send` as the button's label.
   */
  composer: { placeholder: string; hint: string; send: string };
}

/** A tool as a chat: the draft goes out, and lines to take along come back. */
export function ExchangePage({ title, signature, empty, composer, ...turns }: ExchangePageProps) {
  // These two are needed here as well, but `turns` goes on whole, so a prop added to TurnsProps
  // reaches Turns without a change on this page.
  const { exchange, thinking } = turns;
  useWriterFonts();
  return (
    <GlowPage title={title} signature={signature} onBack={exchange.leave}>
      <ExchangeScroll exchange={exchange}>
        {exchange.sent ? (
          <Turns {...turns} />
        ) : (
          <View style={styles.empty}>
            {empty.mark}
            <Text style={glowText.headline}>{empty.title}</Text>
            <Text style={glowText.lede}>{empty.lede}</Text>
          </View>
        )}
        <MessageLine>{exchange.note}</MessageLine>
      </ExchangeScroll>
      <SoftComposer
        value={exchange.draft}
        onChangeText={exchange.typeDraft}
        placeholder={composer.placeholder}
        hint={composer.hint}
        sendLabel={exchange.busy ? thinking : composer.send}
        onSend={exchange.send}
        busy={exchange.busy}
        accessibilityLabel={`${title} draft`}
      />
    </GlowPage>
  );
}

const styles = StyleSheet.create({ empty: { ...glowLook.card, marginTop: 16 } });

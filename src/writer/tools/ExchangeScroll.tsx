import { type ReactNode, type RefObject, useEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { keyboardDownOnDrag, keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import type { Exchange } from "./use-exchange";

interface ExchangeScrollProps {
  exchange: Exchange;
  children: ReactNode;
}

/** A page that opens at its top, and then follows its exchange down as a chat does. */
export function ExchangeScroll({ exchange, children }: ExchangeScrollProps) {
  const { sent, busy, results, error, note } = exchange;
  const isUnderWay = sent !== "" || note !== "";
  const isKeyboardUp = useStore(keyboardHeight) > 0;
  const view = useRef<ScrollView>(null);

  useEffect(() => {
    if (isKeyboardUp) scrollToEnd(view);
  }, [isKeyboardUp]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn of the exchange is news.
  useEffect(() => {
    if (isUnderWay) scrollToEnd(view);
  }, [sent, busy, results, error, note]);

  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      {...keyboardDownOnDrag}
      onContentSizeChange={() => isUnderWay && scrollToEnd(view)}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

/** On the next frame, when what is new has been laid out. */
function scrollToEnd(view: RefObject<ScrollView | null>): void {
  requestAnimationFrame(() => view.current?.scrollToEnd({ animated: true }));
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: 18, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
});

import { useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { useOwnPersona } from "../../personas/you/own-persona";
import type { Session } from "../../services/http/session";
import { CurrencyMark } from "../../ui/CurrencyMark";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { FootNote } from "../../ui/glow/FootNote";
import { GlowPage } from "../../ui/glow/GlowPage";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Subtitle } from "../../ui/glow/Subtitle";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { AccountFooter } from "./AccountFooter";
import { Overview } from "./Overview";
import { PlanCard } from "./PlanCard";
import { storeName } from "./store-name";
import { STORE_PLANS } from "./store-plans";

interface PurchasesScreenProps extends Session {
  creditsRemaining: number | null;
  onBack: () => void;
  onTalkAgain: () => void;
  onLogout: () => Promise<void>;
}

/** What more suggestions cost. Nothing can be bought yet. */
export function PurchasesScreen(props: PurchasesScreenProps) {
  const { creditsRemaining, onBack } = props;
  const [isAsked, setAsked] = useState(false);
  const page = useRef<ScrollView>(null);
  const buy = () => {
    setAsked(true);
    // The answer stands below all plans, and may be out of sight. On the next frame it is there.
    requestAnimationFrame(() => page.current?.scrollToEnd());
  };
  const { isSignedIn, name, refresh } = useBuyer(props);
  return (
    <GlowPage
      title="Store"
      subtitle={<Subtitle text="credits ✦ POWER YOUR CHATS" />}
      backPressScale={0.95}
      onBack={onBack}
    >
      <DsRefreshableScroll ref={page} onRefresh={refresh} contentContainerStyle={glowLook.page}>
        {/* Beside the title it would leave no room for either. */}
        <View style={styles.credits}>
          <CurrencyMark id="credit" size={16} />
          <Text style={styles.count}>{creditsRemaining ?? "—"} suggestions left</Text>
        </View>
        <Overview />
        {STORE_PLANS.map((plan) => (
          <PlanCard key={plan.id} plan={plan} onBuy={buy} />
        ))}
        {isAsked && (
          <NewsText role="status" style={[glowText.caption, glowLook.plate]}>
            Checkout is not open in this build yet. The prices on this screen are the ones we will
            charge.
          </NewsText>
        )}
        <FootNote text="🔒 No card details are asked for in this build." />
        {isSignedIn && (
          <AccountFooter name={name} onTalkAgain={props.onTalkAgain} onLogout={props.onLogout} />
        )}
      </DsRefreshableScroll>
    </GlowPage>
  );
}

function useBuyer({ apiBaseUrl, deviceKey }: Session) {
  const isSignedIn = apiBaseUrl !== "" && deviceKey !== "";
  const persona = useOwnPersona({ apiBaseUrl, deviceKey }, { enabled: isSignedIn });
  return {
    isSignedIn,
    name: storeName(persona.answer?.display_name),
    refresh: () => isSignedIn && persona.reload(),
  };
}

const styles = StyleSheet.create({
  credits: {
    ...glowLook.row,
    ...glowLook.chip,
    gap: 6,
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 999,
  },
  count: { ...glowText.label, flexShrink: 1 },
});

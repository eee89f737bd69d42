/*
 * The first stage of the login: a card with the brand and a promise, then the ways to sign in.
 * Google starts an attempt right here, while email only moves the store on to another stage. It
 * doesn't use FormStage, so it places the badge, the news, the server field and the consent line
 * itself.
 */
import { StyleSheet, View } from "react-native";
import { useStore } from "../../platform/store";
import { BrandMark } from "../../ui/BrandMark";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { AttemptNews } from "./AttemptNews";
import { BaseUrlField } from "./BaseUrlField";
import { ConsentFooter } from "./ConsentFooter";
import { GoogleAction } from "./GoogleAction";
import { LoginAction } from "./LoginAction";
import type { Login } from "./login";
import { loginSerifItalic, loginSerifTitle } from "./login-look";
import { OnDeviceBadge } from "./OnDeviceBadge";

export function Landing({ login }: { login: Login }) {
  // Needed for the email button alone; GoogleAction reads the store for itself.
  const { busyKey } = useStore(login.state);
  // The email button clears the error along with the change of stage, or the news of a failed
  // Google attempt would show again above the email form. Direction and stage go in one change, so
  // no render sees one without the other. The button is locked during an attempt, so the stage
  // can't be switched from here while one runs.
  return (
    <View style={styles.page}>
      <OnDeviceBadge />
      <View style={styles.centre}>
        <View style={styles.card}>
          <BrandHeader />
          <Lede />
        </View>
        <AttemptNews login={login} />
        <GoogleAction login={login} tone="bright" />
        <LoginAction
          label="Email instead"
          accessibilityLabel="Continue with email"
          tone="quiet"
          disabled={busyKey !== null}
          onPress={() =>
            login.state.change({ direction: "forward", error: "", loginStage: "email" })
          }
        />
        <BaseUrlField login={login} />
      </View>
      <ConsentFooter />
    </View>
  );
}

/**
 * The name is the page's title, with the mark above it and the tag line below, all centred.
 */
function BrandHeader() {
  return (
    <View style={styles.header}>
      <BrandMark size={48} />
      <PageTitle style={styles.title}>KIRU ZOLT</PageTitle>
      <Text style={styles.tagLine}>hop in ✦</Text>
    </View>
  );
}

/**
 * A fragment and not a view, so that the gap of the card also parts the sentence from the
 * promises.
 */
function Lede() {
  return (
    <>
      <Text style={styles.lede}>
        suggestions that sound like you — for the chats that actually matter.
      </Text>
      <View style={styles.promises}>
        <Text style={styles.pill}>zero friction</Text>
        <Text style={styles.small}>private by default</Text>
      </View>
    </>
  );
}

/**
 * The page spreads its three children, so the badge stands at the top, the consent line at the
 * bottom and the rest between them. As page has flexGrow, it can still become taller than its
 * container. In title and pill the shared looks are spread first, so the sizes and colours below
 * them win.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "space-between", gap: 24 },
  centre: { alignSelf: "center", gap: 14, width: "100%", maxWidth: 384 },
  header: { alignItems: "center", gap: 6 },
  title: {
    ...loginSerifTitle(),
    marginTop: 8,
    fontSize: 38,
    letterSpacing: -0.8,
    textAlign: "center",
    color: homeOnGlow.ink,
  },
  tagLine: { ...loginSerifItalic(), fontSize: 20, color: homeOnGlow.muted },
  card: {
    gap: 16,
    marginVertical: 10,
    padding: 20,
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    borderRadius: 24,
    backgroundColor: homeGlowCardPlate,
    ...homeGlowCardShadow,
  },
  lede: { fontSize: 18, lineHeight: 26, textAlign: "center", color: homeOnGlow.ink },
  promises: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
  },
  pill: {
    ...glowLook.badge,
    ...homeUiFace(),
    overflow: "hidden",
    paddingVertical: 5,
    fontSize: 13,
    color: homeOnGlow.ink,
  },
  small: { fontSize: 13, color: homeOnGlow.muted },
});

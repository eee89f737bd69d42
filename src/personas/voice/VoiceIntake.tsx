import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { WebView } from "../../platform/web-view";
import type { Session } from "../../services/http/session";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { CalmButton } from "../../ui/CalmButton";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { FaceMark } from "./FaceMark";
import { LIVE_PAGE_URL } from "./page/live-page";
import { useVoiceInterview } from "./use-voice-interview";

export interface VoiceIntakeProps extends Session {
  /** What the phone's own interviewer asks; the web page's brings questions of its own. */
  questions?: PersonaQuestion[];
  /** Starts the interview by itself, once. */
  autoStart?: boolean;
  /** The interview has become the user's persona, and the keyboard has its lists. */
  onFinished: () => void;
  onTypeInstead: () => void;
}

/** Teaches the app how the user sounds, by a talk with its interviewer. */
export function VoiceIntake({
  questions = [],
  autoStart = false,
  onFinished,
  onTypeInstead,
  ...session
}: VoiceIntakeProps) {
  const interview = useVoiceInterview({ session, questions, autoStart, onFinished });
  const { html, busy, saving, isLive, words, error } = interview;
  const line = words || lede(busy, isLive, error);
  const dimmed = busy && styles.dimmed;

  return (
    <View style={styles.screen}>
      <HomeGlowFill />
      {html !== "" && (
        <View style={StyleSheet.absoluteFill}>
          <WebView
            ref={interview.page}
            html={html}
            baseUrl={LIVE_PAGE_URL}
            talks
            onMessage={interview.hearPage}
            onError={interview.losePage}
          />
        </View>
      )}

      {/* The page beneath has buttons of its own, and a touch anywhere on it lets it sound. */}
      <View style={[styles.column, isLive && styles.untouched, html !== "" && styles.abovePage]}>
        {isLive ? (
          <View style={[styles.face, styles.seenOnly]}>
            <FaceMark />
          </View>
        ) : (
          <CalmButton
            aria-label="Talk to Kiru zolt"
            disabled={busy}
            onPress={interview.start}
            style={[styles.face, dimmed]}
          >
            <FaceMark />
          </CalmButton>
        )}
        <ScrollView style={styles.plate} contentContainerStyle={styles.lines}>
          <Text role="heading" style={glowText.title}>
            Kiru zolt
          </Text>
          {line !== "" && (
            <Text numberOfLines={4} style={styles.words}>
              {line}
            </Text>
          )}
          <NewsText role="alert" style={styles.error}>
            {error}
          </NewsText>
        </ScrollView>
      </View>

      <View style={styles.dock}>
        {isLive && !busy ? (
          <GlowButton large tone="bright" label="Finish" onPress={interview.finish} />
        ) : (
          <GlowButton
            large
            tone="bright"
            label={busy ? "Starting…" : "Start talking"}
            aria-label={busy ? "Starting voice" : "Start voice onboarding"}
            aria-busy={busy}
            disabled={busy}
            icon={busy && <ActivityIndicator aria-hidden size="small" color={homeOnGlow.plate} />}
            onPress={interview.start}
            style={dimmed}
          />
        )}
        <GlowButton
          large
          label="Type instead"
          aria-label="Type answers instead"
          disabled={busy || saving}
          onPress={() => {
            interview.hangUp();
            onTypeInstead();
          }}
        />
      </View>

      {(busy || saving) && (
        <DsLoadingWheel
          blocking
          label={saving ? "Saving your voice" : "Starting voice"}
          style={styles.wheel}
        />
      )}
    </View>
  );
}

function lede(busy: boolean, isLive: boolean, error: string): string {
  if (busy) return "Give me a sec, then just talk.";
  if (!isLive) return "Answer out loud so suggestions sound like you.";
  // Nobody may be listening any more.
  return error ? "" : "I'm here. Answer out loud.";
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    paddingHorizontal: 24,
  },
  /** Where large letters leave no room for both, it gives way before the words do. */
  face: { flexShrink: 1000, height: 128 },
  /** The page's buttons stand right above the dock. */
  abovePage: { paddingBottom: 142 },
  untouched: { pointerEvents: "box-none" },
  seenOnly: { pointerEvents: "none" },
  plate: { ...glowLook.plate, flexGrow: 0, flexShrink: 1, alignSelf: "center" },
  lines: { alignItems: "center", gap: 4 },
  words: { ...glowText.line, color: homeOnGlow.muted, textAlign: "center" },
  error: { ...glowText.line, textAlign: "center" },
  dock: { gap: 10, paddingHorizontal: 20, paddingBottom: 24, pointerEvents: "box-none" },
  dimmed: { opacity: 0.7 },
  // Over the buttons, which rest meanwhile, and not over the words.
  wheel: { justifyContent: "flex-end" },
});

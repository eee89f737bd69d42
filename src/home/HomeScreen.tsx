/*
 * Draws home and ties its data together: the user's persona, the news for the greeting, and the
 * question about gender that can stand in front of it all. The persona feeds both the greeting
 * card and the decision whether to ask. While the question is up, the page stays mounted but isn't
 * displayed, so its state is kept for when the question goes. Pulling down reloads news and
 * persona, and the callbacks that lead elsewhere are handed on to the card and the rails.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { useOwnPersona } from "../personas/you/own-persona";
import { SteadyView } from "../platform/drawing/steady-view";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import type { Session } from "../services/http/session";
import { useOpening } from "../services/server-data/use-opening";
import type { BrandTool } from "../services/writing/suggest-client";
import type { ContactThread } from "../services/writing/threads-client";
import { DsBackground } from "../ui/ds/DsBackground";
import { DsLoadingWheel } from "../ui/ds/DsLoadingWheel";
import { DsRefreshableScroll } from "../ui/ds/DsRefreshableScroll";
import { HomeGlowFill } from "../ui/glow/HomeGlowFill";
import { PLACE_BAR_ROOM } from "../ui/look/metrics";
import { useScrollPlace } from "../ui/scroll-place";
import { usePageAnnounced } from "../ui/use-announced";
import type { WriterFace } from "../writer/writer-face";
import { GenderSheet } from "./gender/GenderSheet";
import { useGenderQuestion } from "./gender/use-gender-question";
import { GreetingCard, type GreetingWays } from "./greeting/GreetingCard";
import { useHomeNews } from "./greeting/use-home-news";
import { HomeRails, type RailWays } from "./HomeRails";
import { PAGE_MARGIN } from "./rails/page-margin";
import { SetupSection } from "./setup/SetupSection";

/** Ways that the shell has open for home as well, though nothing on the page leads there. */
interface UnusedWays {
  onOpenContact?: (thread: ContactThread) => void;
  onOpenWriterTool?: (face: WriterFace, draft?: string) => void;
  onOpenBrandTool?: (tool: BrandTool) => void;
  onOpenFind?: (findId: string) => void;
  onOpenFindCompose?: () => void;
  onOpenShareSave?: (text: string) => void;
}

interface HomeScreenProps extends Session, RailWays, GreetingWays, UnusedWays {}

/** The page that the app opens with: who the user is, what is new, and the way to everything. */
export function HomeScreen({
  apiBaseUrl,
  deviceKey,
  onOpenProfile,
  onOpenNotices,
  ...ways
}: HomeScreenProps) {
  // A new object on every render, so it must not serve as an effect's dependency; the two strings
  // in it can.
  const session = { apiBaseUrl, deviceKey };
  const persona = useOwnPersona(session);
  const isOpening = useOpening(persona.isFirstLoad);
  // The reload is taken out because the rest is spread into GreetingCard, which passes props it
  // doesn't know on to MetaRow.
  const { reload: reloadNews, ...news } = useHomeNews(session);
  const gender = useGenderQuestion(session, persona.answer);
  usePageAnnounced(gender.isAsked ? "" : "Home");

  // Runs on mount and again when either string changes. The void drops the promise, since React
  // takes what an effect returns for its cleanup.
  useEffect(() => void refreshUserConfig({ apiBaseUrl, deviceKey }), [apiBaseUrl, deviceKey]);

  // useScrollPlace is a hook called within this JSX, so the scroll must be rendered
  // unconditionally: behind a condition or an early return the order of hooks would change.
  return (
    <DsBackground>
      <HomeGlowFill />
      {gender.isAsked && (
        <GenderSheet {...session} onClose={gender.close} onSettled={gender.settle} />
      )}
      {/* Nothing of it is seen or read out beneath the question, and all of it is there afterwards. */}
      <SteadyView style={[styles.page, gender.isAsked && styles.hidden]}>
        <DsRefreshableScroll
          {...useScrollPlace()}
          onRefresh={() => {
            // Started but not waited for: the promise handed to the scroll is the persona's alone.
            reloadNews();
            return persona.reload();
          }}
          contentContainerStyle={styles.content}
        >
          <GreetingCard
            {...news}
            {...ways}
            persona={persona.answer}
            isLoading={isOpening}
            onOpenProfile={onOpenProfile}
            onOpenNotices={onOpenNotices}
          />
          <HomeRails {...session} {...ways} />
          {isOpening && <DsLoadingWheel onGlow label="Loading home" />}
          <SetupSection />
        </DsRefreshableScroll>
      </SteadyView>
    </DsBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: "none" },
  content: {
    gap: 16,
    paddingHorizontal: PAGE_MARGIN,
    paddingTop: 12,
    paddingBottom: PLACE_BAR_ROOM + 12,
  },
});

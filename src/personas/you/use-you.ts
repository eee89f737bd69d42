import type { Session } from "../../services/http/session";
import { useOpening } from "../../services/server-data/use-opening";
import type { WriterSuggestionMode } from "../../services/writing/writer-catalog";
import type { WriterListTexts } from "../../services/writing/writer-list-sync";
import { seedAnswers } from "./tone-answers";
import { profileToneLine } from "./tone-line";
import { useTone } from "./use-tone";
import { useUserData } from "./use-user-data";
import { useWriterPicks } from "./use-writer-picks";
import { WRITER_PICK_SECTIONS } from "./writer-pick-sections";

/** What the user's pages show, and what can be changed on them. */
export function useYou(session: Session, onListsSaved: (lists: Partial<WriterListTexts>) => void) {
  const picks = useWriterPicks(session, onListsSaved);
  const data = useUserData(session);
  const tone = useTone(session, {
    ...data,
    isLoading: data.isPersonaLoading,
    loadError: data.error,
    follow: picks.follow,
  });
  const isOpening = useOpening(data.isFirstLoad);
  const { account, balances, questions } = data;
  // What is still being changed on the tone page isn't how the user sounds.
  const answers = data.persona ? seedAnswers(questions, data.persona) : {};
  const { name = "", language } = answers;

  return {
    isLoading: isOpening,
    questions,
    tone,
    account,
    wallet: { balances, refilledOn: data.refilledOn, onRefresh: tone.reload },
    profile: {
      user: {
        displayName: account?.display_name.trim() || name,
        handle: account?.username,
        email: account?.email,
        phone: account?.phone,
        about: account?.bio,
      },
      toneLine: profileToneLine(data.persona?.voice ?? "", answers),
      onDevice: picks.isOnDevice,
      lastActiveAt: data.lastActiveAt,
      balances,
      writerPicks: WRITER_PICK_SECTIONS.map((section) => ({
        ...section,
        selected: picks.picksOf(section.mode, language),
      })),
      onToggleWriterSuggestion: (mode: WriterSuggestionMode, pick: string) =>
        void picks.toggle(mode, pick, language),
      onRefresh: tone.reload,
    },
  };
}

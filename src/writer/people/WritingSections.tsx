import { type ReactNode, useMemo } from "react";
import type { ContactThread } from "../../services/writing/threads-client";
import { TutorialGuide } from "../../ui/tutorials/TutorialGuide";
import { writerActivityStory } from "../chat/writer-activity-story";
import { WriteComposer } from "../compose/WriteComposer";
import type { WriterFace } from "../writer-face";
import { RecentOperations } from "./RecentOperations";
import { collectRecentOperations, type RecentOperation } from "./recent-operations";

interface WritingSectionsProps {
  deviceKey: string;
  threads: ContactThread[];
  isLoading: boolean;
  onOpenContact: (thread: ContactThread) => void;
  onOpenOperation: (face: WriterFace, draft?: string) => void;
  /** Stands between the tutorial and the composer. */
  children?: ReactNode;
}

/** Where the user writes, and what they did there lately. */
export function WritingSections({
  deviceKey,
  threads,
  isLoading,
  onOpenContact,
  onOpenOperation,
  children,
}: WritingSectionsProps) {
  const operations = useMemo(() => collectRecentOperations(threads), [threads]);
  const open = (operation: RecentOperation) => {
    if (operation.kind === "writer") return onOpenOperation(operation.face);
    const thread = threads.find(({ id }) => id === operation.threadId);
    if (thread) onOpenContact(thread);
  };
  return (
    <>
      <TutorialGuide story={writerActivityStory} bannerPlaying loop>
        {children}
        <WriteComposer onGlow deviceKey={deviceKey} onOpenTool={onOpenOperation} />
      </TutorialGuide>
      <RecentOperations operations={operations} isLoading={isLoading} onOpen={open} />
    </>
  );
}

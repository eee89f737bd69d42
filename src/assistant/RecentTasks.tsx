/*
 * Lists the user's tasks so that one can be opened again. The tasks come from the parent along
 * with their loading state, and the conversation's store tells which one is open and whether it is
 * busy. A press only reports the id; the parent changes the view and opens the task.
 */
import { StyleSheet } from "react-native";
import { useStore } from "../platform/store";
import type { useAnswer } from "../services/server-data/use-answer";
import { CalmButton } from "../ui/CalmButton";
import { homeOnGlow } from "../ui/glow/glow";
import { glowLook, glowText } from "../ui/glow/glow-look";
import { PagedScroll } from "../ui/glow/PagedScroll";
import { Text } from "../ui/text";
import type { AssistantTask } from "./assistant-client";
import { BarHeader } from "./BarHeader";
import type { Conversation } from "./conversation";

interface RecentTasksProps {
  conversation: Conversation;
  tasks: ReturnType<typeof useAnswer<AssistantTask[]>>;
  onBack: () => void;
  onOpen: (threadId: string) => void;
}

/** The tasks, to go on with one. */
export function RecentTasks({ conversation, tasks, onBack, onOpen }: RecentTasksProps) {
  const { threadId, isBusy } = useStore(conversation.state);
  // The answer may be missing, and then counts as an empty list. The rest, the state of loading,
  // goes on to PagedScroll.
  const { answer = [], ...load } = tasks;
  return (
    <>
      <BarHeader title="Recent" onBack={onBack} />
      <PagedScroll pages={{ ...load, items: answer }} empty="No recent tasks yet.">
        {({ id, title }) => {
          // With no task open no row is marked. While the conversation is busy every row rests,
          // the open one included.
          const isOpen = id === threadId;
          return (
            <CalmButton
              aria-selected={isOpen}
              disabled={isBusy}
              onPress={() => onOpen(id)}
              style={[styles.task, isOpen && styles.open, isBusy && styles.resting]}
            >
              <Text numberOfLines={2} style={styles.title}>
                {title.trim() || "Task"}
              </Text>
            </CalmButton>
          );
        }}
      </PagedScroll>
    </>
  );
}

/**
 * The radius is half of minHeight, so a row at its least height has fully round ends. The shared
 * looks are spread first so that the values after them win.
 */
const styles = StyleSheet.create({
  task: {
    ...glowLook.pill,
    ...glowLook.chip,
    justifyContent: "flex-start",
    minHeight: 52,
    paddingVertical: 8,
    borderRadius: 26,
  },
  open: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.plate },
  resting: { opacity: 0.5 },
  title: { ...glowText.line, flexShrink: 1 },
});

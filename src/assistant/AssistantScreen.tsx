/*
 * Holds together three views, the talk, the recent tasks and the avatar, and draws one of them at
 * a time. The hooks for the conversation, the connections and the picture are called above the
 * switch between views, so what they hold outlasts a change of view. The open task, its error and
 * the handlers go down as props. The views report back through callbacks, which change the view,
 * act on the talk or take in a new picture.
 */
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOwnPersona } from "../personas/you/own-persona";
import { typeIn } from "../platform/keyboard";
import { useOpened } from "../platform/moved-on";
import { useSteady } from "../platform/steady";
import { useStore } from "../platform/store";
import { draftAt } from "../services/drafts";
import { FindMediaProvider } from "../services/find-media/FindMediaProvider";
import type { Session } from "../services/http/session";
import { CalmButton } from "../ui/CalmButton";
import { ErrorNote } from "../ui/glow/ErrorNote";
import { GlowFrame } from "../ui/glow/GlowFrame";
import { Hush } from "../ui/Hush";
import { OnePage } from "../ui/OnePage";
import type { TextInput } from "../ui/text";
import { AvatarScreen } from "./AvatarScreen";
import { BarHeader } from "./BarHeader";
import { Composer } from "./Composer";
import { BudgetRow } from "./connections/BudgetRow";
import { useConnections } from "./connections/use-connections";
import { MessageList } from "./MessageList";
import { Portrait } from "./Portrait";
import { pictureMade, usePicture } from "./picture";
import { RecentTasks } from "./RecentTasks";
import { TaskChips } from "./TaskChips";
import { messageDraft } from "./talk";
import { useTalk } from "./use-talk";

interface AssistantScreenProps extends Session {
  onBack: () => void;
  /** Opens what an in-app link in a reply leads to. */
  onOpenSource: (link: string) => void;
}

/** A talk with the assistant, in tasks. */
export function AssistantScreen(props: AssistantScreenProps) {
  // The pair goes through JSON so that two different pairs can't end up as the same key, as they
  // could if the strings were merely joined. A changed key makes React drop the old Assistant with
  // all its state and mount a new one.
  const { apiBaseUrl, deviceKey } = props;
  // Another account has a conversation of its own.
  return <Assistant key={JSON.stringify([apiBaseUrl, deviceKey])} {...props} />;
}

function Assistant({ apiBaseUrl, deviceKey, onBack, onOpenSource }: AssistantScreenProps) {
  // Keeps the object of the first render, so the hooks below get the same one each time. It may
  // ignore later props only because a changed address or key mounts this component anew.
  const [session] = useState({ apiBaseUrl, deviceKey });
  const [view, setView] = useOpened<"talk" | "recent" | "avatar">("talk");
  const { conversation, tasks, task, error, isShown, ...talk } = useTalk(session);
  const { isBusy } = useStore(conversation.state);
  const connections = useConnections(session, conversation, talk.showNotice);
  const persona = useOwnPersona(session);
  // A name of blanks trims to "" and becomes "You", just as a missing answer does. That is why
  // this is || and not ??.
  const name = persona.answer?.display_name?.trim() || "You";
  const picture = usePicture(session);
  const field = useRef<TextInput>(null);

  // MessageList takes all of these, the composer only onSend. A tapped suggestion and a typed
  // message are thus sent the same way.
  const ways = useSteady({
    onOpenSource,
    onAcceptClone: talk.acceptClone,
    onChange: talk.replaceMessage,
    // Anything but true, such as a state that isn't known yet, goes out as false.
    onSend: (text: string) =>
      void talk.send(text, { areTextsOn: connections.areTextsOn === true, isShown }),
    // Writes into the draft that Composer reads, under the same messageDraft(session), so the text
    // appears in the field and waits there for the user to send it. The ref is filled only while
    // the talk view is mounted.
    onFill(text: string) {
      draftAt(...messageDraft(session)).type(text);
      typeIn(field.current);
    },
  });
  const showTalk = () => setView("talk");

  return (
    <FindMediaProvider {...session}>
      {/* The phone's back leaves the assistant from each of its views. */}
      <GlowFrame header={null} onBack={onBack}>
        <OnePage page={view}>
          {view === "avatar" && (
            <AvatarScreen
              {...session}
              portraitUri={picture}
              onPortrait={(image) => pictureMade(session, image)}
              onBack={showTalk}
            />
          )}
          {view === "recent" && (
            <RecentTasks
              conversation={conversation}
              tasks={tasks}
              onBack={showTalk}
              onOpen={(threadId) => {
                // The view changes first and the choice isn't awaited, so the user is back in the
                // talk at once. MessageList shows its wheel there for as long as the chosen id has
                // no task yet.
                showTalk();
                void talk.choose(threadId);
              }}
            />
          )}
          {view === "talk" && (
            <>
              <Hush isHidden={persona.isFirstLoad}>
                <BarHeader title={name} onBack={onBack}>
                  <CalmButton
                    aria-label="Your avatar"
                    hitSlop={8}
                    onPress={() => setView("avatar")}
                  >
                    <Portrait uri={picture} size={32} />
                  </CalmButton>
                </BarHeader>
              </Hush>
              <TaskChips
                connections={connections}
                isBusy={isBusy}
                onNewTask={talk.beginTask}
                onOpenRecent={() => setView("recent")}
              />
              <View style={styles.budget}>
                <BudgetRow connections={connections} />
              </View>
              <MessageList
                session={session}
                conversation={conversation}
                task={task}
                error={error}
                accountEmail={connections.gmailEmail}
                {...ways}
              />
              <ErrorNote error={error} style={styles.error} />
              <Composer session={session} field={field} isBusy={isBusy} onSend={ways.onSend} />
            </>
          )}
        </OnePage>
      </GlowFrame>
    </FindMediaProvider>
  );
}

/**
 * Views in React Native don't shrink by default, so flexShrink is what lets the budget row give
 * way, and overflow cuts off what no longer fits.
 */
const styles = StyleSheet.create({
  // On low phones it makes way for a message of some lines.
  budget: { flexShrink: 1, overflow: "hidden", paddingHorizontal: 12 },
  error: { marginHorizontal: 16, marginTop: 8 },
});

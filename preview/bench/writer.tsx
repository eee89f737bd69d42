import { type ReactNode, useState } from "react";
import { View } from "react-native";
import type { ContactThread } from "../../src/services/writing/threads-client";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { AboveKeyboard } from "../../src/ui/keyboard/AboveKeyboard";
import { useDsTheme } from "../../src/ui/look/theme";
import { ChatComposer } from "../../src/writer/chat/ChatComposer";
import { ThreadChatScreen } from "../../src/writer/chat/ThreadChatScreen";
import { WriteScreen } from "../../src/writer/compose/WriteScreen";
import { ContentWriterDoorSection } from "../../src/writer/people/ContentWriterDoorSection";
import { OperationCard } from "../../src/writer/people/OperationCard";
import { opChromeFor } from "../../src/writer/people/operation-chrome";
import { PeopleScreen } from "../../src/writer/people/PeopleScreen";
import { resolveRecentLook } from "../../src/writer/people/recent-look";
import { WRITER_FACES } from "../../src/writer/writer-face";
import type { BenchParts } from "./bench-part";

/** One of the chats that the local server has captured. */
const KABIR: ContactThread = {
  id: "kabir-2",
  app_package: "com.whatsapp",
  contact_name: "Kabir",
  title: "Kabir",
  tone: "casual",
  goal: "make plans for Hampi",
  relationship: "friend",
  closeness: "close",
  voice: "",
  summary: "",
  last_active_at: null,
};

type Tell = (what: string) => void;

/** A part with what it last asked the app for. */
function Told({ part }: { part: (tell: Tell) => ReactNode }) {
  const [told, tell] = useState("nothing yet");
  return (
    <View style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>{part(tell)}</View>
      <output style={{ padding: 8, color: homeOnGlow.muted }}>{`Asked for: ${told}`}</output>
    </View>
  );
}

const opensFrom = (tell: Tell) => ({
  onOpenContact: (thread: ContactThread) => tell(thread.contact_name),
  onOpenOperation: (face: string, draft = "") => tell(`${face} ${draft}`),
});

function Composer() {
  const [draft, setDraft] = useState("");
  const [isBusy, setBusy] = useState(false);
  const send = () => {
    setBusy(true);
    setTimeout(() => {
      setBusy(false);
      setDraft("");
    }, 2000);
  };
  return (
    <AboveKeyboard>
      <View style={{ flex: 1 }} />
      <ChatComposer
        value={draft}
        onChangeText={setDraft}
        placeholder="Write a reply"
        hint="Sends for two seconds."
        sendLabel="Send"
        onSend={send}
        canSend={draft.trim() !== "" && !isBusy}
        busy={isBusy}
        accessibilityLabel="Reply"
        onSuggest={() => setDraft("Bus it is. Window seat is yours.")}
      />
    </AboveKeyboard>
  );
}

function OperationCards({ tell }: { tell: Tell }) {
  const look = resolveRecentLook(useDsTheme().appearance);
  return (
    <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 12, padding: 16 }}>
      {WRITER_FACES.map((face) => (
        <OperationCard key={face} chrome={opChromeFor(face, look)} onOpen={tell} />
      ))}
    </View>
  );
}

export const writerParts: BenchParts = {
  "A chat with suggestions": ({ session }) => (
    <Told
      part={(tell) => (
        <ThreadChatScreen {...session} thread={KABIR} initialOpen onBack={() => tell("back")} />
      )}
    />
  ),
  "Chat composer": Composer,
  "Write page": () => (
    <Told
      part={(tell) => (
        <WriteScreen
          onOpenTool={opensFrom(tell).onOpenOperation}
          onOpenOperations={() => tell("operations")}
        />
      )}
    />
  ),
  "Content writer with a search of its own": ({ session }) => (
    <Told part={(tell) => <PeopleScreen {...session} {...opensFrom(tell)} />} />
  ),
  "Content writer that starts with a chat": ({ session }) => (
    <Told part={(tell) => <PeopleScreen {...session} {...opensFrom(tell)} startThread={KABIR} />} />
  ),
  "Content writer door": ({ session }) => (
    <Told
      part={(tell) => (
        <View style={{ padding: 16 }}>
          <ContentWriterDoorSection
            {...session}
            {...opensFrom(tell)}
            reloadToken={0}
            onOpenWriter={() => tell("the writer")}
          />
        </View>
      )}
    />
  ),
  "Operation cards": () => <Told part={(tell) => <OperationCards tell={tell} />} />,
};

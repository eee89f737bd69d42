import { useStore } from "../../platform/store";
import type { ContactThread } from "../../services/writing/threads-client";
import { BrandToolScreen } from "../../writer/BrandToolScreen";
import { PeopleScreen } from "../../writer/people/PeopleScreen";
import { WriterFlow } from "../../writer/WriterFlow";
import type { WriterFace } from "../../writer/writer-face";
import { type ApiSession, navigate, useShell } from "../shell";
import { type OverlayOf, showsContact, updateContactThread } from "../shell-state";
import { PeopleCardScreen } from "../unbuilt";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayScreens } from "./overlay-screen";

interface OverlayProps<K extends "writer" | "brand" | "contact" | "messages"> {
  overlay: OverlayOf<K>;
  session: ApiSession;
}

function Writer({ overlay, session: { apiBaseUrl, deviceKey } }: OverlayProps<"writer">) {
  const { pop, openStore } = useNavigation();
  const { translate_languages } = useStore(useShell().config);
  return (
    <WriterFlow
      face={overlay.face}
      draft={overlay.draft}
      apiBaseUrl={apiBaseUrl}
      deviceKey={deviceKey}
      translateLanguages={translate_languages}
      onBack={pop}
      onOpenStore={openStore}
    />
  );
}

function Brand({ overlay, session: { apiBaseUrl, deviceKey } }: OverlayProps<"brand">) {
  const { pop, openStore } = useNavigation();
  return (
    <BrandToolScreen
      tool={overlay.tool}
      apiBaseUrl={apiBaseUrl}
      deviceKey={deviceKey}
      onBack={pop}
      onOpenStore={openStore}
    />
  );
}

function Contact({ overlay, session }: OverlayProps<"contact">) {
  const shell = useShell();
  const { pop, close } = useNavigation();
  return (
    <PeopleCardScreen
      thread={overlay.thread}
      apiBaseUrl={session.apiBaseUrl}
      deviceKey={session.deviceKey}
      snapshotJson={session.lastChatSnapshot}
      onBack={pop}
      onThreadUpdated={(thread: ContactThread) => {
        navigate(shell, (state) => updateContactThread(state, thread));
        shell.threadRevision.set(thread);
      }}
      onDeleted={() => {
        if (showsContact(shell.navigation.get(), overlay.thread.id)) close();
      }}
    />
  );
}

/** What the people of the captured chats lead to, as an overlay and as the place "write". */
export function usePeople({ apiBaseUrl, deviceKey }: ApiSession) {
  const shell = useShell();
  const { push } = useNavigation();
  const { finds } = useStore(shell.appConfig).data.feature_flags;
  return {
    apiBaseUrl,
    deviceKey,
    onOpenContact: (thread: ContactThread) => push({ kind: "contact", thread }),
    onOpenOperation: (face: WriterFace, draft?: string) => push({ kind: "writer", face, draft }),
    onOpenSearch: () => push({ kind: "search", source: "chats" }),
    onOpenFinds: finds ? () => push({ kind: "finds" }) : undefined,
    onManagePersonas: () => push({ kind: "profile", from: "home" }),
    threadRevision: useStore(shell.threadRevision),
  };
}

function Messages({ overlay, session }: OverlayProps<"messages">) {
  const { pop } = useNavigation();
  return <PeopleScreen {...usePeople(session)} onBack={pop} peopleOnly={overlay.people === true} />;
}

export const writerOverlays: OverlayScreens<"writer" | "brand" | "contact" | "messages"> = {
  writer: { routeKey: ({ face }) => `writer:${face}`, draw: forSignedIn(Writer) },
  brand: {
    routeKey: ({ tool }) => `brand:${tool.slug}`,
    draw: forSignedIn(Brand, (flags) => flags.brand_tools),
  },
  contact: { routeKey: ({ thread }) => `contact:${thread.id}`, draw: forSignedIn(Contact) },
  messages: { routeKey: () => "messages", draw: forSignedIn(Messages) },
};

import { useStore, useStoreText } from "../../platform/store";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import { removeCapturedChat, replaceCapturedChat } from "../../writer/people/replace-captured-chat";
import type { WriterFace } from "../../writer/writer-face";
import { later } from "../later";
import { useShell } from "../shell";
import { showsContact, updateContactThread } from "../shell-state";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

const BrandToolScreen = later(() => import("../../writer/BrandToolScreen"), "BrandToolScreen");
const PeopleCardScreen = later(
  () => import("../../personas/contact/ContactFlowScreen"),
  "PeopleCardScreen",
);
const WriterFlow = later(() => import("../../writer/WriterFlow"), "WriterFlow");
export const PeopleScreen = later(() => import("../../writer/people/PeopleScreen"), "PeopleScreen");

function Writer({ overlay, session }: OverlayProps<"writer">) {
  const { pop, push } = useNavigation();
  const { translate_languages } = useStore(useShell().config);
  return (
    <WriterFlow
      face={overlay.face}
      draft={overlay.draft}
      {...session}
      translateLanguages={translate_languages}
      onBack={pop}
      onOpenStore={() => push({ kind: "store" })}
    />
  );
}

function Brand({ overlay, session }: OverlayProps<"brand">) {
  const { pop, push } = useNavigation();
  return (
    <BrandToolScreen
      tool={overlay.tool}
      {...session}
      onBack={pop}
      onOpenStore={() => push({ kind: "store" })}
    />
  );
}

function Contact({ overlay, session }: OverlayProps<"contact">) {
  const shell = useShell();
  const { pop } = useNavigation();
  return (
    <PeopleCardScreen
      thread={overlay.thread}
      {...session}
      snapshotJson={useStoreText(shell.config, ({ last_chat_snapshot }) => last_chat_snapshot)}
      onBack={pop}
      onThreadUpdated={(thread: ContactThread) => {
        shell.navigation.set(updateContactThread(shell.navigation.get(), thread));
        replaceCapturedChat(session, thread);
      }}
      onDeleted={() => {
        removeCapturedChat(session, overlay.thread.id);
        if (showsContact(shell.navigation.get(), overlay.thread.id)) pop();
      }}
    />
  );
}

/** What the people of the captured chats lead to, as an overlay and as the place "write". */
export function usePeople(session: Session) {
  const { push } = useNavigation();
  return {
    ...session,
    onOpenContact: (thread: ContactThread) => push({ kind: "contact", thread }),
    onOpenOperation: (face: WriterFace, draft?: string) => push({ kind: "writer", face, draft }),
    onOpenSearch: () => push({ kind: "search", source: "chats" }),
    onManagePersonas: () => push({ kind: "profile", from: "home" }),
  };
}

function Messages({ overlay, session }: OverlayProps<"messages">) {
  const { pop } = useNavigation();
  return <PeopleScreen {...usePeople(session)} onBack={pop} peopleOnly={overlay.people === true} />;
}

export const writerOverlays: OverlayScreens<"writer" | "brand" | "contact" | "messages"> = {
  writer: { routeKey: ({ face }) => face, draw: forSignedIn(Writer) },
  brand: {
    routeKey: ({ tool }) => tool.slug,
    draw: forSignedIn(Brand, (flags) => flags.brand_tools),
  },
  contact: { routeKey: ({ thread }) => thread.id, draw: forSignedIn(Contact) },
  messages: { stays: true, draw: forSignedIn(Messages) },
};

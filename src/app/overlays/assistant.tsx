import { openAssistantSource } from "../assistant-source";
import { later } from "../later";
import { useShell } from "../shell";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayProps, type OverlayScreens } from "./overlay-screen";

const AssistantScreen = later(() => import("../../assistant/AssistantScreen"), "AssistantScreen");
const ReelCreatorScreen = later(
  () => import("../../analyzer/ReelCreatorScreen"),
  "ReelCreatorScreen",
);

function Assistant({ session }: OverlayProps<"assistant">) {
  const shell = useShell();
  const { pop } = useNavigation();
  return (
    <AssistantScreen
      {...session}
      onBack={pop}
      onOpenSource={(link) => void openAssistantSource(shell, link)}
    />
  );
}

function ReelCreator({ overlay, session }: OverlayProps<"reelCreator">) {
  const { pop } = useNavigation();
  return (
    <ReelCreatorScreen
      startPackId={overlay.packId}
      startRecents={overlay.recents}
      {...session}
      onBack={pop}
    />
  );
}

export const assistantOverlays: OverlayScreens<"assistant" | "reelCreator"> = {
  assistant: { draw: forSignedIn(Assistant) },
  reelCreator: { draw: forSignedIn(ReelCreator) },
};

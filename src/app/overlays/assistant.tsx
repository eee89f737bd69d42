import { openAssistantSource } from "../assistant-source";
import { type ApiSession, useShell } from "../shell";
import type { OverlayOf } from "../shell-state";
import { AssistantScreen, ReelCreatorScreen } from "../unbuilt";
import { useNavigation } from "../use-navigation";
import { forSignedIn, type OverlayScreens } from "./overlay-screen";

function Assistant({ session: { apiBaseUrl, deviceKey } }: { session: ApiSession }) {
  const shell = useShell();
  const { pop } = useNavigation();
  return (
    <AssistantScreen
      apiBaseUrl={apiBaseUrl}
      deviceKey={deviceKey}
      onBack={pop}
      onOpenSource={(link: string) => openAssistantSource(shell, link)}
    />
  );
}

interface ReelCreatorProps {
  overlay: OverlayOf<"reelCreator">;
  session: ApiSession;
}

function ReelCreator({ overlay, session: { apiBaseUrl, deviceKey } }: ReelCreatorProps) {
  const { pop } = useNavigation();
  return (
    <ReelCreatorScreen
      startPackId={overlay.packId}
      startRecents={overlay.recents}
      apiBaseUrl={apiBaseUrl}
      deviceKey={deviceKey}
      onBack={pop}
    />
  );
}

export const assistantOverlays: OverlayScreens<"assistant" | "reelCreator"> = {
  assistant: { routeKey: () => "assistant", draw: forSignedIn(Assistant) },
  reelCreator: { routeKey: () => "reelCreator", draw: forSignedIn(ReelCreator) },
};

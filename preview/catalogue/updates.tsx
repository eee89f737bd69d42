import type { ReactNode } from "react";
import { View } from "react-native";
import { UpdateDialog } from "../../src/app/update/UpdateDialog";
import { UpdatePrompt } from "../../src/app/update/UpdatePrompt";
import { installedBuild } from "../../src/platform/app-life/app-update";
import { checkForUpdate } from "../../src/services/updates/update-status";
import { BoardButton } from "../../src/ui/board/BoardButton";

const build = { whatsNew: "", forceUpdate: false } as const;
const news = "Notes find their room by themselves, and games start a second sooner.";

/** Finds the local server's build newer than the one installed. */
function findNewerBuild(): void {
  installedBuild.set({ versionCode: 0, versionName: "0.9.0" });
  void checkForUpdate({ silent: false });
}

export const updateSpecimens: { title: string; node: ReactNode }[] = [
  {
    title: "Update prompt: with news, without, on its way",
    node: (
      <View style={{ gap: 24 }}>
        <UpdateDialog status={{ kind: "available", snoozed: false, ...build, whatsNew: news }} />
        <UpdateDialog status={{ kind: "available", snoozed: false, ...build }} />
        <UpdateDialog status={{ kind: "downloading", progress: 42, ...build }} />
      </View>
    ),
  },
  {
    title: "An update from beginning to end",
    node: (
      <>
        <BoardButton label="Find a newer build" onPress={findNewerBuild} />
        <UpdatePrompt />
      </>
    ),
  },
];

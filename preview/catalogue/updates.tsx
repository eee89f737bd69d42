/*
 * Shows the update dialog in fixed states, then an update that runs its course. UpdateDialog is
 * given its status; UpdatePrompt takes no props, so what findNewerBuild sets going can reach it
 * only through state kept elsewhere.
 */
import { View } from "react-native";
import { UpdateDialog } from "../../src/app/update/UpdateDialog";
import { UpdatePrompt } from "../../src/app/update/UpdatePrompt";
import { installedBuild } from "../../src/platform/app-life/app-update";
import { checkForUpdate } from "../../src/services/updates/update-status";
import { BoardButton } from "../../src/ui/board/BoardButton";

const build = { whatsNew: "", forceUpdate: false } as const;
/**
 * A specimen's own fields come after this spread and win: { ...offer, whatsNew: news } swaps the
 * news and keeps the rest. The const keeps "available" a literal type.
 */
const offer = { kind: "available", snoozed: false, hasFailed: false, ...build } as const;
const news = "Notes find their room by themselves, and games start a second sooner.";

/** Finds the local server's build newer than the one installed. */
function findNewerBuild(): void {
  // Has to come before the check, so that the check finds this version installed. Version code 0
  // is below any positive one.
  installedBuild.set({ versionCode: 0, versionName: "0.9.0" });
  void checkForUpdate({ silent: false });
}

export const updateSpecimens = [
  {
    title: "Update prompt: with news, without, on its way, broken off",
    node: (
      <View style={{ gap: 24 }}>
        <UpdateDialog status={{ ...offer, whatsNew: news }} />
        <UpdateDialog status={offer} />
        <UpdateDialog status={{ kind: "downloading", progress: 42, ...build }} />
        <UpdateDialog status={{ ...offer, hasFailed: true }} />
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

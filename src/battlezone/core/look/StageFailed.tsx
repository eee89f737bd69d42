import { StyleSheet, View } from "react-native";
import { useAsking } from "../../../ui/use-asking";
import { StageBlank } from "./StageBlank";
import { ZonePress } from "./ZonePress";

interface StageFailedProps {
  /** What isn't there: "Zones did not open". */
  title: string;
  error: string;
  onTryAgain: () => Promise<unknown>;
}

/** Has the whole page when nothing of it could be loaded. */
export function StageFailed({ title, error, onTryAgain }: StageFailedProps) {
  const { isAsking, ask } = useAsking();
  return (
    <>
      <View style={styles.content}>
        <StageBlank tone="failed" mark="failed" title={title} cue={error} />
      </View>
      <View style={styles.foot}>
        <ZonePress isFilled label="Try again" isBusy={isAsking} onPress={() => ask(onTryAgain)} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: "center", padding: 20 },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});

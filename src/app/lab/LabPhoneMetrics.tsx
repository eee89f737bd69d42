import type { PropsWithChildren } from "react";
import { SafeAreaFrameContext, SafeAreaInsetsContext } from "react-native-safe-area-context";
import { labSafeMetrics } from "./lab-metrics";

const METRICS = labSafeMetrics();

/** Lays out everything inside it for the lab's phone, whatever window it is drawn in. */
export function LabPhoneMetrics({ children }: PropsWithChildren) {
  return (
    <SafeAreaFrameContext value={METRICS.frame}>
      <SafeAreaInsetsContext value={METRICS.insets}>{children}</SafeAreaInsetsContext>
    </SafeAreaFrameContext>
  );
}

import * as Sentry from "@sentry/react-native";
import type { ComponentType } from "react";
import { buildSettings } from "./build-settings";
import { withFatalErrors } from "./fatal-errors";
import { withoutKeys } from "./without-keys";

const dsn = () => buildSettings.sentryDsn.trim();

/**
 * Of the console only what the app itself has written goes along: it alone writes at this level. Packages
 * complain there with the ids of people and rooms.
 */
const OWN_LINES = "info";

const isForeignLine = ({ category, level }: Sentry.Breadcrumb) =>
  category === "console" && level !== OWN_LINES;

let started = false;

/** Reports crashes from now on; a build that has no address for them reports none. */
export function initShellSentry(): void {
  if (started || !dsn()) return;
  try {
    Sentry.init({
      dsn: dsn(),
      environment: buildSettings.sentryEnvironment,
      sendDefaultPii: false,
      integrations: [
        // The usual way looks for texts and pictures among Android's views, and covers those. It finds none in Home
        // and Vazuva Vive, whose pager is made with Compose: they could be read. This way draws none anywhere.
        Sentry.mobileReplayIntegration({ screenshotStrategy: "canvas" }),
        Sentry.consoleLoggingIntegration({ levels: [OWN_LINES] }),
        {
          name: "WithoutKeys",
          // Whatever is sent comes by here last: reports, traces and logs.
          setup: (client) =>
            client.on("beforeEnvelope", (envelope) => {
              Object.assign(envelope, withoutKeys(envelope));
            }),
        },
      ],
      // The phone's own side keeps these as well, for what it reports by itself.
      beforeBreadcrumb: (breadcrumb) =>
        isForeignLine(breadcrumb) ? null : withoutKeys(breadcrumb),
      tracesSampleRate: 0.05,
      profilesSampleRate: 0.05,
      enableLogs: true,
      replaysSessionSampleRate: 0.1,
      replaysOnErrorSampleRate: 1,
    });
    started = true;
  } catch {
    // The app runs without reports, and a later call may try again.
  }
}

/** Reports a failure that the app has lived through. */
export function reportCrash(error: unknown): void {
  if (started) Sentry.captureException(error);
}

/** Touches would be told by the names of what was touched: those of friends, and what they have written. */
const NO_TOUCHES = { touchEventBoundaryProps: { maxComponentTreeSize: 0 } };

/** The app's root, told apart in the reports. */
export function wrapShell(root: ComponentType): ComponentType {
  return dsn() ? Sentry.wrap(withFatalErrors(root), NO_TOUCHES) : root;
}

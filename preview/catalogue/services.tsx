/*
 * Shows the app's grants as they stand, and two fixed screens that block the app. Grants reads all
 * kinds into one map, draws a section for each, and reads them again once a request resolves, so
 * the wording follows the checked state rather than the request's own answer.
 */
import { type ReactNode, useCallback, useState } from "react";
import { View } from "react-native";
import { AccessibilityConsentHost } from "../../src/app/AccessibilityConsent";
import { ConfigBlockScreen } from "../../src/app/ConfigBlockScreen";
import {
  grantHint,
  grantLabel,
  grantNoun,
  grantState,
} from "../../src/onboarding/access/grant-words";
import {
  ALL_GRANT_KINDS,
  checkGrants,
  type GrantKind,
  requestGrant,
} from "../../src/services/grants/grants";
import { useGrantChecks } from "../../src/services/grants/use-grant-checks";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { BoardSection } from "../../src/ui/board/BoardSection";
import { homeGlowStyle } from "../../src/ui/glow/glow";

/** Every grant as it stands, to be asked for on the phone's own pages. */
function Grants() {
  // Empty until the first check answers. A missing kind is compared with true and so reads as not
  // granted.
  const [granted, setGranted] = useState<Partial<Record<GrantKind, boolean>>>({});
  // The empty dependency list keeps this one function across renders, so useGrantChecks isn't
  // handed a new one each time. Each answer replaces the whole map.
  const check = useCallback(() => void checkGrants(ALL_GRANT_KINDS).then(setGranted), []);
  useGrantChecks(check);

  return (
    <>
      {ALL_GRANT_KINDS.map((kind) => (
        <BoardSection key={kind} title={grantNoun(kind)}>
          <p>{`${grantState(kind, granted[kind] === true)}. ${grantHint(kind)}`}</p>
          <BoardButton
            label={grantLabel(kind)}
            onPress={() => void requestGrant(kind).then(check)}
          />
        </BoardSection>
      ))}
      <AccessibilityConsentHost />
    </>
  );
}

/**
 * A plain function, called while the list below is built. Its height comes after homeGlowStyle and
 * so wins over one set there.
 */
const onGlow = (screen: ReactNode) => (
  <View style={[homeGlowStyle, { height: 280 }]}>{screen}</View>
);

export const serviceSpecimens = [
  { title: "Grants", node: <Grants /> },
  {
    title: "Update required",
    node: onGlow(
      <ConfigBlockScreen
        title="Update required"
        message="This build (1.0.0) is too old. Install 1.4 or newer to continue."
      />,
    ),
  },
  {
    title: "Maintenance without a message",
    node: onGlow(<ConfigBlockScreen title="Temporarily offline" message=" " />),
  },
];

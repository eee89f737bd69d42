import { StyleSheet, View } from "react-native";
import { glowHalo } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import type { FighterRequest } from "../../core/clients/fighters-client";
import { fightLabel } from "../../core/lifts";
import { StatusNote } from "../../core/look/StatusNote";
import { ZonePress } from "../../core/look/ZonePress";
import { Face } from "../../core/people/Face";
import { FaceGrid } from "../../core/people/FaceGrid";
import { claimKey } from "./claim-key";
import { claimLine } from "./request-lines";

interface FighterVerifyQueueProps {
  waiting: readonly FighterRequest[];
  /** Else nobody can say that there are none. */
  isKnown: boolean;
  /** What runs: `claimKey` of a lift that is being verified. */
  busy: string;
  onVerify: (requestId: string, fightType: string) => void;
}

/** For the staff: who says that they can do what, to be verified lift by lift. */
export function FighterVerifyQueue({ waiting, isKnown, busy, onVerify }: FighterVerifyQueueProps) {
  return (
    <View style={styles.queue}>
      <Text role="heading" style={[glowText.title, glowHalo]}>
        verify
      </Text>
      {waiting.length === 0 && isKnown && (
        <StatusNote mark="quiet" title="No one waiting" text="A claim shows up here." />
      )}
      <FaceGrid people={waiting}>
        {(request) => <WaitingFighter {...{ request, busy, onVerify }} />}
      </FaceGrid>
    </View>
  );
}

interface WaitingFighterProps extends Pick<FighterVerifyQueueProps, "busy" | "onVerify"> {
  request: FighterRequest;
}

function WaitingFighter({ request, busy, onVerify }: WaitingFighterProps) {
  const { id, name, location } = request;
  const claims = request.fight_types.filter(({ verified }) => !verified);
  return (
    <View style={styles.person}>
      <Face name={name} size={64} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[glowText.label, styles.centred]}>
          {name}
        </Text>
        {location.trim() !== "" && (
          <Text numberOfLines={2} style={[glowText.caption, styles.centred]}>
            {location}
          </Text>
        )}
        <Text style={[glowText.caption, styles.centred]}>{claimLine(request)}</Text>
        {claims.length === 0 && (
          <Text style={[glowText.caption, styles.centred]}>Every claimed lift is verified.</Text>
        )}
      </View>
      {claims.map(({ fight_type }) => {
        const lift = fightLabel(fight_type).toLowerCase();
        return (
          <ZonePress
            key={fight_type}
            isSmall
            label={`verify ${lift}`}
            aria-label={`Verify ${lift} for ${name}`}
            isBusy={busy === claimKey(id, fight_type)}
            disabled={busy !== ""}
            onPress={() => onVerify(id, fight_type)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  queue: { gap: 8 },
  person: { alignItems: "center", gap: 8, paddingHorizontal: 3 },
  words: { ...glowLook.tag, alignSelf: "center", gap: 2, maxWidth: "100%", paddingHorizontal: 6 },
  centred: { textAlign: "center" },
});

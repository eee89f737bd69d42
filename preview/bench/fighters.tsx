import { use, useState } from "react";
import { VerifiedFighterScreen } from "../../src/battlezone/fighters/VerifiedFighterScreen";
import type { Session } from "../../src/services/http/session";
import { glowText } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

async function loadStaffKey(): Promise<string> {
  return (await (await fetch("/local/staff-key")).json()).staff_key;
}
let staffKey: Promise<string> | undefined;

function StaffFighters({ session }: { session: Session }) {
  staffKey ??= loadStaffKey();
  const key = use(staffKey);
  const [told, setTold] = useState("");
  if (told) {
    return (
      <Text role="status" style={[glowText.line, { padding: 24 }]}>
        {told}
      </Text>
    );
  }
  return (
    <VerifiedFighterScreen
      session={session}
      staffKey={key}
      onChallenge={({ name }) => setTold(`A challenge for ${name}`)}
      onClose={() => setTold("Closed")}
    />
  );
}

export const fighterParts: BenchParts = { "Fighters, as the staff sees them": StaffFighters };

import { useState } from "react";
import { AccountScreen } from "../../src/personas/account/AccountScreen";
import type { Account } from "../../src/services/account/account-client";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

export const accountParts: BenchParts = {
  "Account editor": ({ session }) => {
    const [saved, setSaved] = useState<Account | null>(null);
    if (!saved) {
      return <AccountScreen {...session} initial={null} onSaved={setSaved} onBack={() => {}} />;
    }
    return (
      <Text role="status" style={{ padding: 24, color: homeOnGlow.ink }}>
        Saved: {saved.username}, {saved.display_name}, {saved.bio}
      </Text>
    );
  },
};

import { useState } from "react";
import { FindMediaProvider } from "../../src/services/find-media/FindMediaProvider";
import type { Session } from "../../src/services/http/session";
import { SearchScreen } from "../../src/social/search/SearchScreen";
import { glowText } from "../../src/ui/glow/glow-look";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

function FindSearch({ session }: { session: Session }) {
  const [told, setTold] = useState("");
  if (told) {
    return (
      <Text role="status" style={[glowText.line, { padding: 24 }]}>
        {told}
      </Text>
    );
  }
  return (
    <FindMediaProvider {...session}>
      <SearchScreen
        {...session}
        source="finds"
        onBack={() => setTold("Closed")}
        onSelectFind={({ title }) => setTold(title)}
      />
    </FindMediaProvider>
  );
}

export const searchParts: BenchParts = {
  "A search among finds": FindSearch,
};

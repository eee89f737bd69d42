import { useState } from "react";
import { PersonaAnswersForm } from "../../src/personas/own/PersonaAnswersForm";
import { patchSelfPersona } from "../../src/services/persona/persona-client";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

export const personaParts: BenchParts = {
  "Two persona questions on a screen": ({ session }) => {
    const [isDone, setDone] = useState(false);
    if (isDone) {
      return (
        <Text role="status" style={{ padding: 24, color: homeOnGlow.ink }}>
          Saved
        </Text>
      );
    }
    return (
      <PersonaAnswersForm
        {...session}
        variant="screen"
        onlyIds={["gender", "slang"]}
        onSubmit={({ gender }) => patchSelfPersona(session, { gender })}
        onFinished={() => setDone(true)}
      />
    );
  },
};

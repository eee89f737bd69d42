import { useState } from "react";
import { OnePage } from "../../ui/OnePage";
import { portraitOf } from "../../ui/portrait-of";
import { ContactHub } from "./ContactHub";
import { ContactPersonalityHub } from "./ContactPersonalityHub";
import { type ContactOptions, useContact } from "./use-contact";

interface ContactFlowProps extends ContactOptions {
  /** The last captured chat, whoever it was with. */
  snapshotJson: string;
  onBack: () => void;
}

/** One person whom the user writes with: what to write to them, and what they are like. */
export function ContactFlowScreen(props: ContactFlowProps) {
  const { apiBaseUrl, deviceKey, thread } = props;
  // Nothing that was typed about one person may stay for the next.
  return <ContactFlow key={`${apiBaseUrl} ${deviceKey} ${thread.id}`} {...props} />;
}

function ContactFlow({ snapshotJson, onBack, ...options }: ContactFlowProps) {
  const contact = useContact(options);
  const [showsPersonality, setShowsPersonality] = useState(false);
  const photo = portraitOf(options.thread.id);

  return (
    <OnePage page={showsPersonality}>
      {showsPersonality ? (
        <ContactPersonalityHub
          contact={contact}
          photo={photo}
          onBack={() => setShowsPersonality(false)}
          onLeave={onBack}
        />
      ) : (
        <ContactHub
          contact={contact}
          photo={photo}
          snapshotJson={snapshotJson}
          onBack={onBack}
          onOpenPersonality={() => setShowsPersonality(true)}
        />
      )}
    </OnePage>
  );
}

/** The same screen, by the name that the shell knows it by. */
export const PeopleCardScreen = ContactFlowScreen;

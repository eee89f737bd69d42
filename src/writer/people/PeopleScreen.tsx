import { useEffect, useState } from "react";
import type { ContactThread } from "../../services/writing/threads-client";
import { ThreadChatScreen } from "../chat/ThreadChatScreen";
import { PeoplePage, type PeoplePageProps } from "./PeoplePage";

interface PeopleScreenProps extends PeoplePageProps {
  /** Hears whether the page itself shows, rather than a chat in its place. */
  onChrome?: (visible: boolean) => void;
  /** A chat to show in place of the page until the user leaves it. */
  startThread?: ContactThread;
}

/** The content writer, with the people that the user writes with. */
export function PeopleScreen({ onChrome, startThread, ...page }: PeopleScreenProps) {
  const { apiBaseUrl, deviceKey } = page;
  const [openThread, setOpenThread] = useState(startThread);
  useEffect(() => onChrome?.(!openThread), [onChrome, openThread]);

  if (openThread) {
    return (
      <ThreadChatScreen
        apiBaseUrl={apiBaseUrl}
        deviceKey={deviceKey}
        thread={openThread}
        initialOpen
        onBack={() => setOpenThread(undefined)}
      />
    );
  }
  // Nothing that one account has loaded may stay for the next.
  return <PeoplePage key={`${apiBaseUrl} ${deviceKey}`} {...page} />;
}

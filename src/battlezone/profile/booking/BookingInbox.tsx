import { useState } from "react";
import type { Session } from "../../../services/http/session";
import { ScreenSlide } from "../../core/look/ScreenSlide";
import { useActs } from "../../core/use-acts";
import { ANSWERS } from "../notices/answer-notice";
import { actionKey, type NoticeAction } from "../notices/fight-notice";
import { BookingInboxScreen } from "./BookingInboxScreen";
import { type BookingRequest, counterChallenge } from "./bookings-client";
import { CounterScreen } from "./CounterScreen";
import { useBookings } from "./use-bookings";

interface BookingInboxProps {
  session: Session;
  onClose: () => void;
}

/** All challenges and booked fights of the user, to answer. */
export function BookingInbox({ session, onClose }: BookingInboxProps) {
  const bookings = useBookings(session);
  const { busy, error, complain, act } = useActs();
  const [countered, setCountered] = useState<BookingRequest | null>(null);
  const counter = (request: BookingRequest | null) => {
    complain("");
    setCountered(request);
  };

  function answer(request: BookingRequest, action: NoticeAction) {
    if (action.kind === "counter") return counter(request);
    const { send, failed } = ANSWERS[action.kind];
    return act(actionKey(request.id, action), failed, async () => {
      await send(session, request.id, action.start ?? "");
      await bookings.reload();
    });
  }

  const sendTimes = (request: BookingRequest, starts: string[]) =>
    act(
      "counter",
      "Could not send those times",
      async () => {
        await counterChallenge(session, request.id, starts);
        await bookings.reload();
      },
      () => setCountered(null),
    );

  return (
    <ScreenSlide
      routeKey={countered ? "counter" : "inbox"}
      direction={countered ? "forward" : "back"}
    >
      {countered ? (
        <CounterScreen
          request={countered}
          error={error}
          isSending={busy === "counter"}
          onBack={() => counter(null)}
          onSend={(starts) => sendTimes(countered, starts)}
        />
      ) : (
        <BookingInboxScreen
          desk={bookings.answer}
          error={error || bookings.error}
          busy={busy}
          onAnswer={answer}
          onTryAgain={bookings.reload}
          onClose={onClose}
        />
      )}
    </ScreenSlide>
  );
}

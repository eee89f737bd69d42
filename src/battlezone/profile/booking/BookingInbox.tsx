import { useState } from "react";
import type { Session } from "../../../services/http/session";
import { ScreenSlide } from "../../core/look/ScreenSlide";
import { useZoneSaves } from "../../core/use-zone-saves";
import { ANSWERS, answerChallenge } from "../notices/answer-notice";
import { actionKey, type NoticeAction } from "../notices/fight-notice";
import { BookingInboxScreen } from "./BookingInboxScreen";
import type { BookingRequest } from "./bookings-client";
import { CounterScreen } from "./CounterScreen";
import { readDesk, useBookings } from "./use-bookings";

interface BookingInboxProps {
  session: Session;
  onClose: () => void;
}

/** All challenges and booked fights of the user, to answer. */
export function BookingInbox({ session, onClose }: BookingInboxProps) {
  const bookings = useBookings(session);
  const { busy, error, complain, about } = useZoneSaves();
  const [countered, setCountered] = useState<BookingRequest | null>(null);
  const counter = (request: BookingRequest | null) => {
    complain("");
    setCountered(request);
  };

  const tellServer = (id: string, kind: NoticeAction["kind"], ...starts: string[]) =>
    answerChallenge(session, () => readDesk(bookings), id, kind, starts);

  function answer(request: BookingRequest, action: NoticeAction) {
    const { kind, start = "" } = action;
    if (kind === "counter") return counter(request);
    return about(request.id).save(actionKey(request.id, action), ANSWERS[kind].failed, () =>
      tellServer(request.id, kind, start),
    );
  }

  const sendTimes = ({ id }: BookingRequest, starts: string[]) =>
    about(id).save(
      "counter",
      ANSWERS.counter.failed,
      () => tellServer(id, "counter", ...starts),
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
          error={about(countered.id).error}
          isSending={about(countered.id).busy === "counter"}
          onBack={() => counter(null)}
          onSend={(starts) => sendTimes(countered, starts)}
        />
      ) : (
        <BookingInboxScreen
          desk={bookings.answer}
          error={error || (bookings.answer ? "" : bookings.error)}
          errorBelow={bookings.errorBelow}
          errorOf={({ id }) => about(id).error}
          busy={busy}
          onAnswer={answer}
          onTryAgain={bookings.reload}
          onClose={onClose}
        />
      )}
    </ScreenSlide>
  );
}

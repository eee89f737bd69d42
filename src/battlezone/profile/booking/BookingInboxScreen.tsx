import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../../ui/ds/DsLoadingWheel";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { WhyEmpty } from "../../../ui/glow/WhyEmpty";
import { useHardwareBack } from "../../../ui/hardware-back";
import { Rows } from "../../../ui/Rows";
import { Text } from "../../../ui/text";
import { useNow } from "../../../ui/use-now";
import { isolated } from "../../../words/isolated";
import { weekDayClock } from "../../../words/week-day-clock";
import { lengthLabel } from "../../core/fight-length";
import { ZonePress } from "../../core/look/ZonePress";
import { closedChallenges, openChallenges } from "../notices/challenge-notices";
import { actionKey, type NoticeAction } from "../notices/fight-notice";
import { BookingCard } from "./BookingCard";
import { closedLine, isStillBooked, splitDesk, TIMES_PASSED, timesAhead } from "./booking-rules";
import type { BookingBlock, BookingDesk, BookingRequest } from "./bookings-client";

interface BookingInboxScreenProps {
  /** Missing until it has loaded. */
  desk?: BookingDesk;
  /** "" for none. */
  error: string;
  /** Why newer ones can't be told, if who sees these booked fights is to know; else "". */
  errorBelow: (booked: readonly BookingBlock[]) => string;
  /** Why the user couldn't answer this one. */
  errorOf: (request: BookingRequest) => string;
  /** The key of the action that runs; "" for none. */
  busy: string;
  onAnswer: (request: BookingRequest, action: NoticeAction) => void;
  onTryAgain: () => Promise<unknown>;
  onClose: () => void;
}

/** The user's challenges by what can be done about them, and their booked fights. */
export function BookingInboxScreen(props: BookingInboxScreenProps) {
  const { desk, error, onTryAgain, onClose } = props;
  useHardwareBack(onClose);
  return (
    <View style={styles.page}>
      <GlowHeader title="Challenges" onBack={onClose} />
      <ScrollView contentContainerStyle={styles.content}>
        {desk && (
          <Text style={[glowText.line, glowLook.plate]}>
            Times are shown in your time. The other fighter sees theirs.
          </Text>
        )}
        <ErrorNote error={error} onTryAgain={desk ? undefined : onTryAgain} />
        {desk ? (
          <Desk {...props} desk={desk} />
        ) : (
          !error && <DsLoadingWheel onGlow label="Loading bookings" />
        )}
      </ScrollView>
    </View>
  );
}

function Desk(props: BookingInboxScreenProps & { desk: BookingDesk }) {
  const { desk, error, errorOf } = props;
  const { incoming, outgoing, picks, offered, closed } = splitDesk(desk);
  const now = useNow();
  const booked = desk.blocks.filter((block) => isStillBooked(block, now));
  const unread = props.errorBelow(booked);
  const notices = [...openChallenges(desk, now), ...closedChallenges(desk, now)];

  const card = (request: BookingRequest, said?: string, more?: ReactNode) => {
    const notice = notices.find(({ id }) => id === request.id);
    return (
      notice && (
        <BookingCard
          key={request.id}
          fight={request}
          status={notice.status}
          said={said}
          time={notice.time}
        >
          {more}
          <Answers {...props} request={request} actions={notice.actions} />
        </BookingCard>
      )
    );
  };
  const lengthStays = ({ length_minutes }: BookingRequest) =>
    `The length stays ${lengthLabel(length_minutes)}.`;

  return (
    <Rows style={styles.desk}>
      {section(
        "Reply",
        incoming.map((request) => card(request, undefined, <ErrorNote error={errorOf(request)} />)),
      )}
      {section(
        "Waiting",
        outgoing.map((request) => card(request, `waiting on ${request.opponent_name}`)),
      )}
      {section(
        "Pick a time",
        picks.map((request) =>
          card(
            request,
            `${isolated(request.opponent_name)} sent other times`,
            <Text style={glowText.lede}>{lengthStays(request)}</Text>,
          ),
        ),
      )}
      {section(
        "Times you sent",
        offered.map((request) =>
          card(
            request,
            `Waiting on ${request.challenger_name} to pick`,
            <>
              <Text style={glowText.lede}>
                {`${lengthStays(request)} Nothing is booked until they pick one.`}
              </Text>
              <Text style={glowText.label}>
                {timesAhead(request, now)
                  .map((start) => weekDayClock(start, now))
                  .join("\n") || TIMES_PASSED}
              </Text>
            </>,
          ),
        ),
      )}
      {section(
        "Booked",
        booked.length === 0
          ? [
              <WhyEmpty
                key="none"
                error={unread}
                isTold={unread === error}
                onTryAgain={props.onTryAgain}
              >
                <EmptyNote title="No block booked." />
              </WhyEmpty>,
            ]
          : booked.map((block) => (
              <BookingCard
                key={block.id}
                fight={block}
                status="Booked"
                time={{ label: "Starts", value: weekDayClock(block.starts_at, now) }}
              >
                <Text style={glowText.lede}>the room is open</Text>
              </BookingCard>
            )),
      )}
      {section(
        "Closed",
        closed.map((request) => card(request, closedLine(request))),
      )}
    </Rows>
  );
}

/** Flat, as what goes from one section moves all below. */
const section = (title: string, cards: ReactNode[]) =>
  cards.length > 0 && [
    <Text key={title} role="heading" style={[glowText.label, glowLook.tag]}>
      {title}
    </Text>,
    ...cards,
  ];

interface AnswersProps extends Pick<BookingInboxScreenProps, "busy" | "onAnswer"> {
  request: BookingRequest;
  actions: NoticeAction[];
}

const Answers = ({ request, actions, busy, onAnswer }: AnswersProps) =>
  actions.length > 0 && (
    <View style={glowLook.wrap}>
      {actions.map((action) => {
        const key = actionKey(request.id, action);
        return (
          <ZonePress
            key={key}
            grows
            label={
              action.kind === "pick"
                ? `book ${action.label.replace(", ", ",\n")}`
                : action.label.toLowerCase()
            }
            aria-label={action.spoken}
            isFilled={action.kind === "pick" || action.kind === "accept"}
            isBusy={busy === key}
            disabled={busy !== ""}
            onPress={() => onAnswer(request, action)}
          />
        );
      })}
    </View>
  );

const styles = StyleSheet.create({
  page: { flex: 1 },
  desk: { gap: 12 },
  content: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
});

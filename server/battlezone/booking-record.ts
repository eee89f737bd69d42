export interface Booking {
  id: string;
  challenger: string;
  opponent: string;
  fightType: string;
  startsAt: number;
  /** In milliseconds. */
  length: number;
  /** Begins soon after it is accepted, whatever its start says. */
  instant: boolean;
  status: "waiting" | "countered" | "declined" | "withdrawn" | "booked";
  /** Other starts that the opponent has offered. */
  proposals: number[];
  /** What it has become; "" until it is booked. */
  battle: string;
}

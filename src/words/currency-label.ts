/** "1 pulse", "50 pulses": what rooms are played for. */
export const pulseLabel = (amount: number): string => counted(amount, "pulse");

/** "1 volt", "50 volts": what is raised on fighters. */
export const voltLabel = (amount: number): string => counted(amount, "volt");

/** Amounts are shown whole, and never as a debt. */
function counted(amount: number, unit: string): string {
  const whole = Math.max(0, Math.floor(amount || 0));
  return `${whole} ${unit}${whole === 1 ? "" : "s"}`;
}

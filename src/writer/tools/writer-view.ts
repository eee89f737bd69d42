/** What every tool of the writer is opened with. */
export interface WriterViewProps {
  apiBaseUrl: string;
  deviceKey: string;
  onBack: () => void;
  onOpenStore?: () => void;
  /** The id of the tone to begin with. */
  tone?: string;
  /** Waits in the field until the user sends it. */
  initialDraft?: string;
}

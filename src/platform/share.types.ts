/** What goes to another app through the share sheet. */
export interface SharedContent {
  title?: string;
  message: string;
  url?: string;
}

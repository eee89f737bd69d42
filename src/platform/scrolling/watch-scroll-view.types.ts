/** What a scroll view is watched for. */
export interface ScrollWatch {
  /** The user's hand moves the content. */
  onDrag: () => void;
  /** Comes before the content is seen at its new height. */
  onContentHeight: (height: number) => void;
}

export interface LoopClipProps {
  uri: string;
  /** The clip's number among the packaged files, where it has one. */
  moduleId?: number;
}

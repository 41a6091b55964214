export interface VimeoVideoPlayerProps {
  videoId: string;
  isActive: boolean;
  /** Also when the film can't be shown. */
  onEnded: () => void;
  onLoadEnd: () => void;
}

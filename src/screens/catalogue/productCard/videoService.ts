import { buildSettings } from '@/platform/buildSettings';

const { VIDEO_PAGES_URL = '', VIDEO_PLAYER_URL = '' } = buildSettings.extra;

/** The service that shows the shop's films. */
export const videoService = {
  /** The id is what follows the service's own address. */
  getVideoId: (address: string): string => address.replace(`${VIDEO_PAGES_URL}/`, ''),

  getPlayerAddress(videoId: string, isActive: boolean): string {
    const query = new URLSearchParams({
      api: '1',
      autoplay: isActive ? '1' : '0',
      playsinline: '1',
      controls: '0',
      muted: '1',
      dnt: '1',
      responsive: '1',
      background: '1',
      loop: '0',
      interactive_markers: '0',
    });
    return `${VIDEO_PLAYER_URL}/video/${encodeURIComponent(videoId)}?${query}`;
  },

  /** The address of a still picture; empty when there is none to be had. */
  async getThumbnail(videoId: string, signal: AbortSignal): Promise<string> {
    try {
      const response = await fetch(`${VIDEO_PAGES_URL}/api/v2/video/${encodeURIComponent(videoId)}.json`, { signal });
      const answer: unknown = response.status === 200 ? await response.json() : null;
      const [first] = Array.isArray(answer) ? (answer as { thumbnail_large?: unknown }[]) : [];
      return typeof first?.thumbnail_large === 'string' ? first.thumbnail_large : '';
    } catch {
      return '';
    }
  },
};

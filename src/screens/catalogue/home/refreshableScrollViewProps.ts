import type { ScrollViewProps } from 'react-native';

export interface RefreshableScrollViewProps extends ScrollViewProps {
  isRefreshing: boolean;
  /** The person has pulled the content down at its top. */
  onRefresh: () => void;
}

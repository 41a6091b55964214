import { RefreshControl, ScrollView } from 'react-native';
import type { RefreshableScrollViewProps } from './refreshableScrollViewProps';

export const RefreshableScrollView = ({ isRefreshing, onRefresh, ...props }: RefreshableScrollViewProps) => (
  <ScrollView {...props} refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />} />
);

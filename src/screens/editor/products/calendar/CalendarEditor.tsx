import { View } from 'react-native';

export const CalendarEditor = () => <View testID="CalendarEditor" style={{ flex: 1 }} />;

import { View } from 'react-native';

export const CalendarEventsListScreen = () => <View testID="CalendarEventsListScreen" style={{ flex: 1 }} />;

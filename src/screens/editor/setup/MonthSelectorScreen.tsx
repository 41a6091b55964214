import { View } from 'react-native';

export const MonthSelectorScreen = () => <View testID="MonthSelectorScreen" style={{ flex: 1 }} />;

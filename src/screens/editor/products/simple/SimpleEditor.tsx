import { View } from 'react-native';

export const SimpleEditor = () => <View testID="SimpleEditor" style={{ flex: 1 }} />;

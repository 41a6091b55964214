import { View } from 'react-native';

export const SlidesOrderScreen = () => <View testID="SlidesOrderScreen" style={{ flex: 1 }} />;

import { View } from 'react-native';

export const ValidationScreen = () => <View testID="ValidationScreen" />;

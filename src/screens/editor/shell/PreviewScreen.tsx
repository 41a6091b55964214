import { View } from 'react-native';

export const PreviewScreen = () => <View testID="PreviewScreen" />;

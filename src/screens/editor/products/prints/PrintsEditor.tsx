import { View } from 'react-native';

export const PrintsEditor = () => <View testID="PrintsEditor" style={{ flex: 1 }} />;

import { View } from 'react-native';

export const EditorBottomBar = () => <View testID="EditorBottomBar" />;

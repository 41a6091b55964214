import { View } from 'react-native';

export const EditorBottomSheet = () => <View testID="EditorBottomSheet" />;

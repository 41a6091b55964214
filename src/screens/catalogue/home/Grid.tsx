import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { type Category, GridItemColumnName } from '@/stores/offer/Category';
import { useStores } from '@/stores/useStores';
import { H1 } from '@/ui/components/text/Typography';
import { GridViewItem } from './GridViewItem';

const columns = Object.values(GridItemColumnName);

/** The categories of the shop in two columns. */
export const Grid = observer(function Grid({ onSelect }: { onSelect: (category: Category) => void }) {
  const { offer } = useStores().offerStore;
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <H1 role="heading">{t('home:categoryTitle.text')}</H1>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        {columns.map((column) => (
          <View key={column} style={{ flex: 1, gap: 16 }}>
            {offer?.categoriesForGridColum(column).map((category) => (
              <GridViewItem key={category.id} category={category} onSelect={onSelect} />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
});

/*
 * Offers further products made from the photos of projects in the cart, grouped under the project
 * they belong to. The propositions come from the smart store and are grouped by project id, and
 * each section then looks up its order in the cart store for the name and thumbnail. From here a
 * person either opens a proposition or skips, which marks the page as visited and submits the
 * cart. Sections keep their own expanded state, and nothing on the screen changes the propositions
 * themselves.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { t } from '@/i18n/t';
import { describeOffer } from '@/screens/catalogue/describeOffer';
import { SmartThumbnail } from '@/screens/propositions/SmartThumbnail';
import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Icon } from '@/ui/components/pictures/Icon';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { BodyBold, BodySmallNormal, H1 } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CrossSellingProductsUtil, type PropositionSection } from './CrossSellingProductsUtil';
import { PropositionPrice } from './PropositionPrice';
import { useOpenProposition } from './useOpenProposition';
import { useSubmitCart } from './useSubmitCart';

/** Shown once a cart, before the delivery is chosen. */
export const CrossSellingProductsScreen = observer(function CrossSellingProductsScreen() {
  const { projectPropositions } = useStores().smartStore.crossSelling;
  // Regrouped when the store hands out another array. The memo compares the reference, so a change
  // made inside the same array would not be enough to group again.
  const sections = useMemo(
    () => CrossSellingProductsUtil.groupByConnectedProductId(projectPropositions),
    [projectPropositions],
  );
  return (
    <View style={{ flex: 1 }}>
      <FlatList
        data={sections}
        keyExtractor={({ projectId }) => projectId}
        contentContainerStyle={{ padding: 16, gap: 16 }}
        ListHeaderComponent={<BodySmallNormal>{t('crossSellingProducts:description.text')}</BodySmallNormal>}
        renderItem={({ item }) => <CrossSellingProductsSection section={item} />}
      />
      <CrossSellingBottomBar />
    </View>
  );
});

const CrossSellingProductsSection = observer(function CrossSellingProductsSection({
  section,
}: {
  /**
   * Its projectId is a string even where the proposition stored a number, because the grouping
   * converts it. The list keys and the order lookup both rely on that.
   */
  section: PropositionSection;
}) {
  const { cartStore } = useStores();
  const { color, radius } = useTheme();
  // Stands before the early return below, since React needs the same hooks in the same order in
  // every render, also when the order has gone.
  const [isExpanded, setExpanded] = useState(true);
  const order = cartStore.getOrderByUuid(section.projectId);
  // The propositions and the cart live in different stores, so a project can leave the cart while
  // its propositions are still there. Such a section draws nothing.
  if (!order) return null;
  // Shared by the expanded body, which it parts from the header, and by the rows after the first.
  // Index 0 is falsy, so with three propositions the lines stand above the second and the third.
  const line = { borderTopWidth: 1, borderTopColor: color.gray[200] } as const;
  return (
    <View style={{ borderWidth: 1, borderColor: color.gray[200], borderRadius: radius[2] }}>
      <Touchable
        accessibilityLabel={order.name}
        aria-expanded={isExpanded}
        pressedOpacity={0.9}
        onPress={() => setExpanded(!isExpanded)}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}
      >
        <ProjectThumbnail source={order.thumbnail} size={72} />
        <H1 style={{ flex: 1 }}>{order.name}</H1>
        <GrayIcon
          source="icon_chevron_down"
          size={24}
          style={isExpanded ? { transform: [{ rotate: '180deg' }] } : undefined}
        />
      </Touchable>
      {isExpanded ? (
        <View style={[line, { padding: 12, gap: 12 }]}>
          <BodySmallNormal>{t('crossSellingProducts:sectionListHeader.title')}</BodySmallNormal>
          {section.propositions.map((proposition, index) => (
            <View key={proposition.id} style={index ? [line, { paddingTop: 12 }] : undefined}>
              <CrossSellingProductsItem proposition={proposition} />
            </View>
          ))}
        </View>
      ) : null}
    </View>
  );
});

/**
 * The row, the picture and the button lead to the same open(proposition). They are nested, and a
 * press goes to the innermost one that handles it, so a tap on the button opens the proposition
 * once and not three times. The row is kept out of the focus order and the accessibility tree, so
 * whatever it does must also be reachable through the picture or the button.
 */
const CrossSellingProductsItem = observer(function CrossSellingProductsItem({
  proposition,
}: {
  proposition: ProjectProposition;
}) {
  // A hook call per row, so each row has its own opener.
  const open = useOpenProposition();
  const { button } = useTheme();
  const { name, price, creationVariant, photoIds } = proposition;
  return (
    <Pressable
      // For fingers. The picture and the button are there for keys and screen readers, too.
      accessible={false}
      tabIndex={-1}
      onPress={() => void open(proposition)}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}
    >
      <Touchable
        accessibilityLabel={describeOffer(name, price, { isPerPiece: creationVariant.variant.isPricedPerPiece })}
        pressedOpacity={0.9}
        onPress={() => void open(proposition)}
        style={{ flex: 1, alignItems: 'center', filter: 'drop-shadow(0px 2px 4px rgba(0, 0, 0, 0.15))' }}
      >
        <SmartThumbnail
          boxSize={140}
          smartThumbnailProps={creationVariant}
          photoIds={photoIds}
          style={{ borderWidth: 0, backgroundColor: 'transparent' }}
        />
      </Touchable>
      <View style={{ flex: 1, gap: 12 }}>
        <BodyBold>{name}</BodyBold>
        {/* Beside a long price, as for single prints, there is no room for the button. */}
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 8 }}>
          <View style={{ flexShrink: 1 }}>
            <PropositionPrice proposition={proposition} />
          </View>
          <Button
            size="small"
            accessibilityLabel={t('cart:addProjectProposition.accessibilityLabel')}
            leftIcon={<Icon name="icon_cart" size={16} color={button.primary.text.color} />}
            style={{ width: 'auto', marginLeft: 'auto' }}
            onPress={() => void open(proposition)}
          />
        </View>
      </View>
    </Pressable>
  );
});

function CrossSellingBottomBar() {
  const { cartStore } = useStores();
  const { submitOrderWithReplace } = useSubmitCart();
  // The page is marked before the submission starts, so whatever submitting reads of that mark
  // already finds it set. In the other order the submission could lead back to this page.
  const skip = () => {
    cartStore.markCrossSellingPageAsVisited();
    void submitOrderWithReplace();
  };
  return (
    <BottomBar>
      <Button
        type="outline"
        title={t('crossSellingProducts:skipAndNavigateButton.title')}
        style={{ flex: 1 }}
        onPress={skip}
      />
    </BottomBar>
  );
}

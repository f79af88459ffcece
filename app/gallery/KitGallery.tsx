/*
 * Assembles the gallery sections into one scrolling page and wraps them in the surroundings that
 * the components expect. The wrappers supply gesture handling, safe area insets, the Redux store
 * and a global modal container, in that order from the outside in. The sections take no props from
 * here: the page decides their order and, for three of them, their title.
 */
import { appTheme, DozaraText, ModalContainer, PageScroll } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AlertsSection } from './AlertsSection';
import { AskingForHours } from './AskingForHours';
import { Attachments } from './Attachments';
import { Buttons } from './Buttons';
import { Calendars } from './Calendars';
import { ColorsAndText } from './ColorsAndText';
import { Conflicts } from './Conflicts';
import { DetailsSection } from './DetailsSection';
import { EditableLists } from './EditableLists';
import { Filters } from './Filters';
import { FormControls } from './FormControls';
import { GallerySection } from './GallerySection';
import { HeadersSection } from './HeadersSection';
import { Icons } from './Icons';
import { Loading } from './Loading';
import { Notes } from './Notes';
import { PickingFromMany } from './PickingFromMany';
import { ScheduleChips } from './ScheduleChips';
import { Searching } from './Searching';
import { SignedInStore } from './SignedInStore';
import { SignInBlocks } from './SignInBlocks';
import { SwipeableRows } from './SwipeableRows';
import { Times } from './Times';
import { ToastsSection } from './ToastsSection';

/** Every component in every state, for development and for the browser tests. */
export function KitGallery() {
  // The gesture root encloses the page because gesture handlers work only below it.
  // `SignedInStore` sits outside the modal container, so the container and what is rendered within
  // it can reach the store through context. A section that needs one of these providers has to
  // stay inside it. Headers, alerts and toasts get their `GallerySection` here, whereas a page
  // such as `Icons` brings its own; wrapping that one too would give it two headings.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider>
        <SignedInStore>
          <ModalContainer isGlobal>
            <PageScroll style={styles.page}>
              <View style={styles.content}>
                <DozaraText accessibilityRole="header" style={styles.title}>
                  Component kit
                </DozaraText>
                <Buttons />
                <SwipeableRows />
                <Searching />
                <Filters />
                <PickingFromMany />
                <EditableLists />
                <ScheduleChips />
                <Conflicts />
                <FormControls />
                <Notes />
                <Times />
                <AskingForHours />
                <Attachments />
                <Calendars />
                <Loading />
                <DetailsSection />
                <GallerySection title="Headers and tabs">
                  <HeadersSection />
                </GallerySection>
                <GallerySection title="Alerts">
                  <AlertsSection />
                </GallerySection>
                <GallerySection title="Toasts">
                  <ToastsSection />
                </GallerySection>
                <SignInBlocks />
                <Icons />
                <ColorsAndText />
              </View>
            </PageScroll>
          </ModalContainer>
        </SignedInStore>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/**
 * `fill` and `page` both need `flex: 1`: the gesture root takes the full height, and the scroll
 * area takes what its parent offers instead of growing with its content.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: appTheme.colors.coolGray[50] },
  content: { padding: 16 },
  title: { marginBottom: 24, fontSize: 26, fontWeight: '700', color: appTheme.colors.darkText },
});

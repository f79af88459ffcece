/*
 * Shows the ways the kit tells a user to wait, that something failed, that there is nothing to
 * see, or that a notice applies. Most examples are static, and the retry handlers do nothing
 * because no request stands behind them. The closeable banners are the exception: they live in a
 * component with its own state, so they can be dismissed, pressed and brought back.
 */
import { PromiseStateType } from 'app/foundation/sharedTypes';
import {
  ApiLoadSpinner,
  BasicButton,
  CenteredSpinner,
  CloseableBanner,
  Colors,
  DozaraText,
  FailedBanner,
  FailedPage,
  FloatingSpinner,
  IconColorType,
  InformationBar,
  NothingHere,
  ProgressBar,
  PromiseStateView,
  Refreshing,
  Splash,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

/**
 * The promise states come from the enum itself, so a new state gets its own example, with the
 * value as both key and part of the name. Spinners and the splash sit in views of fixed height,
 * which gives them a definite area to fill within a scrolling page.
 */
export function Loading() {
  return (
    <GallerySection title="Loading and status">
      <GalleryItem inRow name="ProgressBar">
        <ProgressBar />
        <ProgressBar color={Colors.Black} size={ProgressBar.Size.Large} />
      </GalleryItem>
      <GalleryItem name="CenteredSpinner">
        <View style={styles.stage}>
          <CenteredSpinner backgroundColor={Colors.LighterGrey} />
        </View>
      </GalleryItem>
      <GalleryItem name="ApiLoadSpinner">
        <View style={styles.stage}>
          <ApiLoadSpinner />
        </View>
      </GalleryItem>
      <GalleryItem name="FloatingSpinner">
        <View style={styles.stage}>
          <FloatingSpinner isVisible title="Sending..." />
        </View>
      </GalleryItem>
      {Object.values(PromiseStateType).map((state) => (
        <GalleryItem key={state} name={`PromiseStateView, ${state}`}>
          <PromiseStateView promiseState={state} style={styles.promiseState}>
            <DozaraText>The content</DozaraText>
          </PromiseStateView>
        </GalleryItem>
      ))}
      <GalleryItem name="NothingHere">
        <NothingHere text="No Swaps" />
      </GalleryItem>
      <GalleryItem name="FailedPage">
        <FailedPage message="Something went wrong. Please try again." onRetry={() => {}} />
      </GalleryItem>
      <GalleryItem name="FailedBanner">
        <FailedBanner message="Something went wrong. Please try again." onRetry={() => {}} />
      </GalleryItem>
      <GalleryItem name="Refreshing">
        <View style={styles.stage}>
          <Refreshing />
        </View>
      </GalleryItem>
      <GalleryItem name="InformationBar">
        <InformationBar text="Tap staff to move assignment." />
        <InformationBar isFitlerApplied text="Tap assignment you want to swap." />
      </GalleryItem>
      <GalleryItem name="CloseableBanner">
        <Banners />
      </GalleryItem>
      <GalleryItem name="Splash">
        <View style={styles.screen}>
          <Splash />
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

/**
 * One flag governs the three banners: dismissing any of them hides them together, and the button
 * shows them together again.
 */
function Banners() {
  const [areOpen, setAreOpen] = useState(true);
  // Only the first banner has an `onPress`, so this counts presses on that one. Closing and
  // reopening leaves the count alone: after two presses the button still reads "Open them again (2
  // presses)".
  const [presses, setPresses] = useState(0);
  // Spread into each banner first, leaving only the differences to be written out at each one.
  const shared = { shouldDisplay: areOpen, onDismiss: () => setAreOpen(false) };
  return (
    <>
      <CloseableBanner
        {...shared}
        onPress={() => setPresses(presses + 1)}
        text="Self Scheduling Period Open"
      />
      <CloseableBanner
        {...shared}
        bannerColor={IconColorType.FILTER}
        iconColor={IconColorType.PRIMARY}
        isTextBold={false}
        text="Filtering Enabled"
      />
      <CloseableBanner
        {...shared}
        text="The schedule of the Northern Valleys is not published yet"
      />
      <BasicButton
        onPress={() => setAreOpen(true)}
        title={`Open them again (${presses} presses)`}
      />
    </>
  );
}

/**
 * `screen` is far taller than `stage` because the splash is shown at about the height of a small
 * phone.
 */
const styles = StyleSheet.create({
  stage: { height: 140 },
  promiseState: { height: 60 },
  screen: { height: 568 },
});

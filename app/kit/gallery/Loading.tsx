import { PromiseStateType } from 'app/foundation/sharedTypes';
import { ApiLoadSpinner } from 'app/kit/loading/ApiLoadSpinner';
import { CenteredSpinner } from 'app/kit/loading/CenteredSpinner';
import { FloatingSpinner } from 'app/kit/loading/FloatingSpinner';
import { InformationBar } from 'app/kit/loading/InformationBar';
import { ProgressBar } from 'app/kit/loading/ProgressBar';
import { PromiseStateView } from 'app/kit/loading/PromiseStateView';
import { Splash } from 'app/kit/loading/Splash';
import { DozaraText } from 'app/kit/text/DozaraText';
import { Colors } from 'app/kit/theme/colors';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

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
      <GalleryItem name="InformationBar">
        <InformationBar text="Tap staff to move assignment." />
        <InformationBar isFitlerApplied text="Tap assignment you want to swap." />
      </GalleryItem>
      <GalleryItem name="Splash">
        <View style={styles.screen}>
          <Splash />
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  stage: { height: 140 },
  promiseState: { height: 60 },
  screen: { height: 568 },
});

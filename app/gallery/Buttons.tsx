import {
  AnimatedButton,
  BasicButton,
  ButtonPrimary,
  type ButtonVariant,
  ColorScheme,
  Colors,
  DozaraButton,
  DozaraFab,
  DozaraIcon,
  FabSize,
  IconButton,
  IconColorType,
  StandardActionButton,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const VARIANTS: ButtonVariant[] = [
  'solid',
  'outline',
  'ghost',
  'formControl',
  'formControlSolid',
  'contrastText',
];
const SCHEMES = [
  ColorScheme.Primary,
  ColorScheme.Success,
  ColorScheme.Danger,
  ColorScheme.Warning,
  'secondary',
] as const;

export function Buttons() {
  const [isShrunk, setIsShrunk] = useState(false);
  return (
    <GallerySection title="Buttons">
      {VARIANTS.map((variant) => (
        <GalleryItem inRow key={variant} name={`StandardActionButton, ${variant}`}>
          {SCHEMES.map((scheme) => (
            <StandardActionButton
              colorScheme={scheme}
              key={scheme}
              leftIconName="calendar-alt"
              title={scheme}
              variant={variant}
            />
          ))}
        </GalleryItem>
      ))}
      <GalleryItem name="StandardActionButton, full width">
        <StandardActionButton isCentered isFullWidth title="Clock In" />
        <StandardActionButton
          isFullWidth
          leftIconName="map-marker-alt"
          leftIconOverrideSize="xs"
          rightIconName="chevron-right"
          title="With both icons"
        />
        <StandardActionButton disabled isCentered isFullWidth title="Disabled" />
        <StandardActionButton isCentered isFullWidth isLoading title="Sending" />
      </GalleryItem>
      <GalleryItem name="DozaraButton">
        <View style={styles.bar}>
          <DozaraButton colorScheme="danger" title="Cancel" variant="outline" />
          <DozaraButton title="Confirm All" />
        </View>
        <View style={styles.bar}>
          <DozaraButton title="Clear All" variant="outline" />
          <DozaraButton isDisabled title="Apply Filters" />
        </View>
      </GalleryItem>
      <GalleryItem name="BasicButton">
        <View style={styles.column}>
          <BasicButton borderColor={Colors.Grey} borderWidth={1} title="Plain" />
          <BasicButton backgroundColor={Colors.Blue} textColor={Colors.White} title="Blue" />
          <BasicButton
            backgroundColor={Colors.Blue}
            disabled
            textColor={Colors.White}
            title="Disabled"
          />
          <BasicButton
            backgroundColor={Colors.Blue}
            showLoadingSpinner
            textColor={Colors.White}
            title="Loading"
          />
        </View>
      </GalleryItem>
      <GalleryItem name="ButtonPrimary" onBlue>
        <ButtonPrimary iconRight="check" style={styles.fitted} text="Westlake Medical Center" />
        <ButtonPrimary
          badge={12}
          color={Colors.DarkBlue}
          iconRight="chevron-right"
          style={styles.fitted}
          text="Harbor Surgery Group"
        />
        <ButtonPrimary
          color={Colors.DarkBlue}
          iconRight="chevron-right"
          style={styles.fitted}
          text="Anesthesia Associates of the Northern Valley and the Coast, Night Team"
        />
      </GalleryItem>
      <GalleryItem name="DozaraFab">
        <View style={styles.fabStage}>
          <DozaraFab accessibilityLabel="Make a request" iconName="plus" />
        </View>
        <View style={styles.fabStage}>
          <DozaraFab
            accessibilityLabel="Add a note"
            colorScheme="success"
            iconName="comment-alt-plus"
            size={FabSize.Medium}
          />
        </View>
      </GalleryItem>
      <GalleryItem inRow name="IconButton">
        <IconButton name="Attach a file">
          <DozaraIcon iconColor={IconColorType.PRIMARY} iconName="paperclip" />
        </IconButton>
        <IconButton disabled name="Next day">
          <DozaraIcon iconColor={IconColorType.DISABLED} iconName="chevron-right" />
        </IconButton>
      </GalleryItem>
      <GalleryItem inRow name="AnimatedButton">
        <AnimatedButton onPress={() => setIsShrunk(true)} startAnimation={isShrunk} text="Shrink" />
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  column: { gap: 10 },
  fitted: { width: '100%' },
  fabStage: { height: 88 },
});

import {
  AccessibleTitle,
  Colors,
  DozaraText,
  DozaraTextInput,
  HeaderMenuText,
  HtmlText,
  labelStyles,
  MessageText,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const BANNER = `<h3>Night calls</h3>
<p>First ask <b>the desk</b>, then <a href="tel:+15550142">the resident</a>.</p>
<ul><li>Ward 4 until 11 PM</li><li><i>Ward 6</i> all night</li></ul>`;

export function ColorsAndText() {
  return (
    <GallerySection title="Colours and text">
      <GalleryItem inRow name="Colors">
        {Object.entries(Colors).map(([name, color]) => (
          <View key={name} style={styles.swatch}>
            <View style={[styles.color, { backgroundColor: color }]} />
            <DozaraText style={styles.name}>{allowBreakBeforeCapitals(name)}</DozaraText>
          </View>
        ))}
      </GalleryItem>
      <GalleryItem name="DozaraText">
        <DozaraText>The next shift starts at 5:00 AM.</DozaraText>
      </GalleryItem>
      <GalleryItem name="HtmlText">
        <HtmlText html={BANNER} />
      </GalleryItem>
      <GalleryItem name="MessageText">
        <MessageText html="K<3.5 in <b>bed 4</b>: see wards.example.org/icu" />
      </GalleryItem>
      <GalleryItem name="DozaraTextInput">
        <DozaraTextInput
          accessibilityLabel="Note"
          placeholder="Write a note"
          style={styles.input}
        />
      </GalleryItem>
      <GalleryItem inRow name="Chip styles">
        <View
          style={[labelStyles.container, { backgroundColor: Colors.BannerBackgroundLightBlue }]}
        >
          <DozaraText style={labelStyles.text}>OR 4</DozaraText>
        </View>
        <View style={[labelStyles.container, { backgroundColor: Colors.LightGrey }]}>
          <DozaraText style={[labelStyles.text, labelStyles.struckText]}>Call</DozaraText>
        </View>
      </GalleryItem>
      <GalleryItem name="AccessibleTitle" onBlue>
        <AccessibleTitle testProperty="Header:Home" title="Home" />
      </GalleryItem>
      <GalleryItem name="HeaderMenuText" onBlue>
        <HeaderMenuText title="Time Clock" />
        <HeaderMenuText
          subtitle="Select an open period below to get started"
          title="Self Scheduling"
        />
      </GalleryItem>
    </GallerySection>
  );
}

function allowBreakBeforeCapitals(name: string) {
  return name.replaceAll(/(?=[A-Z])/g, '\u200B');
}

const styles = StyleSheet.create({
  swatch: { width: 76 },
  color: {
    height: 32,
    borderRadius: 6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.BorderColorGrey,
  },
  name: { marginTop: 4, fontSize: 11 },
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: Colors.Grey,
    fontSize: 16,
  },
});

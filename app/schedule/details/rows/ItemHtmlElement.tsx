import { DozaraText, HtmlText } from 'app/kit';
import { StyleSheet } from 'react-native';

/** What a person wrote in a form of the web site: most often plain lines, which show at once. */
export function ItemHtmlElement({ html }: { html: string }) {
  return /[<&]/.test(html) ? (
    <HtmlText fontSize={14} html={html} mayBeTyped />
  ) : (
    <DozaraText selectable style={styles.plain}>
      {html}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  plain: { maxWidth: '100%', lineHeight: 20 },
});

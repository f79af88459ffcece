import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';
import { insertAfter } from './insertAfter.ts';

/**
 * Android makes a window anew after a change of the font size, or days after it has ended the app, and gives it the
 * link that opened the first one. Only what was pressed since may open a page, be it the same link: that comes right
 * after, and is lost unless the window keeps it until the app's code runs.
 */
const withPressedLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (mod) => {
    const withOldLinkDropped = insertAfter(
      mod.modResults.contents,
      '  override fun onCreate(savedInstanceState: Bundle?) {\n',
      [
        '    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY',
        '    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) intent.data = null',
      ],
    );
    mod.modResults.contents = insertAfter(
      withOldLinkDropped,
      'class MainActivity : ReactActivity() {\n',
      [
        '  override fun onNewIntent(intent: android.content.Intent) {',
        '    setIntent(intent)',
        '    super.onNewIntent(intent)',
        '  }',
        '',
      ],
    );
    return mod;
  });

export default withPressedLinks;

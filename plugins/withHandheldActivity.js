const {
  AndroidConfig: { CodeMod, Manifest },
  CodeGenerator,
  withAndroidManifest,
  withMainActivity,
} = require('expo/config-plugins');

const MAIN_COMPONENT = /(getMainComponentName\(\): String = )"[^"]*"/;

const IMPORTS = ['android.view.KeyEvent', 'android.webkit.WebView', 'android.widget.EditText'];
const SCANNER_KEYS = `
  /** Android presses the button that has the focus with them, and scanners type them. */
  private val pressingKeys = setOf(KeyEvent.KEYCODE_ENTER, KeyEvent.KEYCODE_NUMPAD_ENTER, KeyEvent.KEYCODE_SPACE)

  override fun dispatchKeyEvent(event: KeyEvent): Boolean {
    val takesText = currentFocus is EditText || currentFocus is WebView
    return (event.keyCode in pressingKeys && !takesText) || super.dispatchKeyEvent(event)
  }

  /** A modal's window asks here when a key is let go: a button is pressed only then, a text field has taken the key. */
  override fun onKeyUp(keyCode: Int, event: KeyEvent): Boolean =
    keyCode in pressingKeys || super.onKeyUp(keyCode, event)
`;

/** At a change that isn't listed Android makes the activity anew, and the worker is back on the home screen. */
const CHANGES = ['navigation', 'fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection'];

/** Makes the generated activity start the component of this name, and fit for a handheld with a scanner. */
module.exports = (config, { name }) => {
  const withCode = withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (!MAIN_COMPONENT.test(contents)) throw new Error('MainActivity names no main component');
    activity.modResults.contents = CodeGenerator.mergeContents({
      tag: 'scanner-keys',
      src: CodeMod.addImports(contents.replace(MAIN_COMPONENT, `$1"${name}"`), IMPORTS, false),
      newSrc: SCANNER_KEYS,
      anchor: /^class MainActivity/,
      offset: 1,
      comment: '//',
    }).contents;
    return activity;
  });
  return withAndroidManifest(withCode, (manifest) => {
    const { $: attributes } = Manifest.getMainActivityOrThrow(manifest.modResults);
    const listed = attributes['android:configChanges'].split('|');
    attributes['android:configChanges'] = [...new Set([...listed, ...CHANGES])].join('|');
    // Without "stateHidden" the keyboard opens for the scanner's hidden field whenever the worker returns to the app.
    attributes['android:windowSoftInputMode'] = 'adjustResize|stateHidden';
    return manifest;
  });
};

import { StyleSheet } from 'react-native';

const styles = StyleSheet.create({
  // Leaves as much room on the right as the button takes on the left.
  text: { marginRight: 48, textAlign: 'center' },
  title: { flex: 1 },
});

/** Centres the texts of a `HeaderBarCustom2`. */
export const centredHeader = {
  titleStyle: [styles.text, styles.title],
  subTitleCustomeStyle: styles.text,
};

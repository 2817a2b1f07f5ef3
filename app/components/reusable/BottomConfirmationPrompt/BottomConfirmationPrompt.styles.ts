import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 2 },
  backdrop: { flex: 1 },
  panel: {
    backgroundColor: Colors.WHITE,
    justifyContent: 'flex-end',
    width: '100%',
  },
  // Takes what is left of the panel's height, so that a short message stands in its middle.
  message: {
    alignItems: 'center',
    flexGrow: 1,
    justifyContent: 'center',
    marginBottom: 12,
    paddingHorizontal: 20,
    paddingTop: 20,
  },
  card: { marginHorizontal: 20, paddingHorizontal: 12 },
  reasons: { paddingHorizontal: 20 },
  reportIssue: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 20 },
  reportIssueText: {
    ...typographyStyles.smallTextMedium,
    color: Colors.DARK_GREY_TITLE,
    textDecorationLine: 'underline',
  },
  newLocation: {
    ...typographyStyles.largeTextMedium,
    color: Colors.DARK_GREY_TITLE,
    marginBottom: 16,
    marginHorizontal: 20,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row' },
  button: { borderRadius: 0, height: 58, width: '50%' },
  onlyButton: { width: '100%' },
  goBackText: { color: Colors.DARK_GREY_TITLE },
});

import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { BarcodeEnterModal } from '@/components/reusable/BarcodeEnterModal';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { isDevAppEnv } from '@/core/config/constants';

/** Lets a tester type what a scanner would read. Goes right below the root of a screen, which the dialog covers. */
export function TypedBarcode({ onSubmit }: { onSubmit: (text: string) => void }) {
  const [isOpen, setOpen] = useState(false);
  if (!isDevAppEnv()) return null;
  return (
    <>
      <TouchableOpacity accessibilityRole="button" onPress={() => setOpen(true)} style={styles.link}>
        <Text style={styles.text}>Enter Barcode (DEV)</Text>
      </TouchableOpacity>
      <BarcodeEnterModal
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        onSubmit={(text) => {
          setOpen(false);
          onSubmit(text);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-end', paddingHorizontal: 20, paddingVertical: 10 },
  text: {
    ...typographyStyles.smallTextMedium,
    color: Colors.LIGHT_GREY_TEXT,
    textDecorationLine: 'underline',
  },
});

import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { ATTACHMENT_POPUP_IMAGE_SIZE } from '../constants';
import { getAttachmentURL } from '../orderHistoryRules';
import { ORDER_HISTORY_TEST_IDS, ORDER_HISTORY_TEXTS } from '../texts';
import { styles } from './OrderHistoryItem.styles';

/** Pictures that belong to the order; a tap shows one larger. */
export function OrderAttachments({ attachments }: { attachments: { fileId: string }[] }) {
  const [opened, setOpened] = useState<string>();
  return (
    <View>
      <Text style={styles.attachmentsTitle}>{ORDER_HISTORY_TEXTS.ATTACHMENTS}</Text>
      <View style={styles.attachments}>
        {attachments.map(({ fileId }, index) => (
          <TouchableOpacity
            accessibilityLabel={`Attachment ${index + 1}`}
            accessibilityRole="button"
            key={fileId}
            onPress={() => setOpened(fileId)}
            testID={ORDER_HISTORY_TEST_IDS.ATTACHMENT_ID}
          >
            <CachedImage style={styles.thumbnail} url={getAttachmentURL(fileId)} />
          </TouchableOpacity>
        ))}
      </View>
      <Popup isVisible={opened !== undefined} onClose={() => setOpened(undefined)}>
        <CachedImage style={styles.attachment} url={getAttachmentURL(opened, ATTACHMENT_POPUP_IMAGE_SIZE)} />
      </Popup>
    </View>
  );
}

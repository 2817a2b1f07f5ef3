export const IMAGE_PREVIEW_TEXTS = { ADD_PHOTO: 'Add Photo' };

export const IMAGE_PREVIEW_TEST_IDS = {
  IMAGE_PREVIEW_LIST: 'ImagePreviewList',
  ITEM_IMAGE: 'itemImageTest',
  REMVE_PHOTO: 'ImagePreviewRemove',
  ITEM_ADD_PHOTO: 'itemAddPhotoTest',
};

import { useState } from 'react';
import { storiesOf } from '@/stories/registry';
import { ItemsList } from './ItemsList';

function ItemListStory() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  return (
    <ItemsList
      onPress={setSelectedIndex}
      selectedIndex={selectedIndex}
      texts={['Item 1', 'Item 2', 'Item 3']}
    />
  );
}

storiesOf('ItemList').add('Default', () => <ItemListStory />);

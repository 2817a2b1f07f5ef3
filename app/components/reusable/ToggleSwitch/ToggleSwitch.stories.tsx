import { useState } from 'react';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { storiesOf } from '@/stories/registry';
import { ToggleSwitch } from './ToggleSwitch';

const positionOf = (isOn: boolean) => (isOn ? 2 : 20);

storiesOf('ToggleSwitch')
  .add('Default', () => {
    const [isOn, setOn] = useState(false);
    return (
      <ToggleSwitch
        accessibilityLabel="Toggle"
        moveToPosition={positionOf(isOn)}
        toggleSwitch={() => setOn(!isOn)}
      />
    );
  })
  .add('Custom', () => {
    const [isOn, setOn] = useState(false);
    return (
      <ToggleSwitch
        accessibilityLabel="Toggle"
        moveToPosition={positionOf(isOn)}
        thumbStyles={{ backgroundColor: 'white' }}
        toggleSwitch={() => setOn(!isOn)}
        trackStyles={{
          backgroundColor: isOn ? COLOR_TOKENS.PRIMARY.ORANGE_1 : COLOR_TOKENS.DISABLED.SLATE_15,
        }}
      />
    );
  });

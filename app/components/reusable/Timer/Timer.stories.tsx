import { storiesOf } from '@/stories/registry';
import { Timer } from './Timer';

storiesOf('Timer')
  .add('60 seconds', () => <Timer timeRemaining={60} />)
  .add('120 seconds', () => <Timer timeRemaining={120} />);

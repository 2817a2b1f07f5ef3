import { Fragment } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { MetricCount, type MetricCountProps } from '@/components/reusable/MetricCount';
import { COLOR_TOKENS } from '@/components/theme/colors';

const HEIGHT = 40;

const VerticalBrokenLine = () => (
  <Svg height={HEIGHT} width={1}>
    <Line
      stroke={COLOR_TOKENS.DISABLED.SLATE_ALPHA_30}
      strokeDasharray="4 3"
      x1={0.5}
      x2={0.5}
      y1={0}
      y2={HEIGHT}
    />
  </Svg>
);

interface Props {
  metrics: MetricCountProps[];
  style?: StyleProp<ViewStyle>;
}

export const MetricCounts = ({ metrics, style }: Props) => (
  <View style={[styles.row, style]}>
    {metrics.map((metric, index) => (
      <Fragment key={metric.title}>
        {index > 0 && <VerticalBrokenLine />}
        <View style={[styles.metric, index > 0 && styles.afterLine]}>
          <MetricCount {...metric} />
        </View>
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  metric: { flex: 1 },
  afterLine: { paddingLeft: 16 },
});

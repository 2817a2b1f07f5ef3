import { usePickingViewModel } from '../usePickingViewModel';
import { useFiguresPage } from './useFiguresPage';

export function useGigPerformanceScreenViewController() {
  const { pickerMonthlyPerformanceMetrics, fetchPickerMonthlyMetrics } = usePickingViewModel(
    'pickerMonthlyPerformanceMetrics',
  );
  const { metrics } = pickerMonthlyPerformanceMetrics;
  return {
    ...useFiguresPage(fetchPickerMonthlyMetrics, metrics),
    pickerMonthlyPerformanceMetrics,
    showList: metrics.length >= 2,
  };
}

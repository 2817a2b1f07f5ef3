import { useCallback, useMemo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { getHandshakeItem, getHandshakeItemForInwarding } from '../salesReturnRules';
import type { ReturnOrderJob, SalesReturnHandshakeItem, SalesReturnJob } from '../types';
import { HandshakeItem } from './HandshakeItem';

interface Row {
  key: string;
  item: SalesReturnHandshakeItem;
}

interface HandshakeOrdersProps {
  savedJob: SalesReturnJob | null;
  pickingJobs: ReturnOrderJob[];
  salesReturnInwardingJobs: SalesReturnJob[];
  isLoading: boolean;
  onRefresh: () => void;
  onStart: (item: SalesReturnHandshakeItem) => void;
  onSelect: (item: SalesReturnHandshakeItem) => void;
}

const keyExtractor = ({ key }: Row) => key;

/** The returns: what this device completed last, orders without a return job, return jobs. */
export function HandshakeOrders({
  savedJob,
  pickingJobs,
  salesReturnInwardingJobs,
  isLoading,
  onRefresh,
  onStart,
  onSelect,
}: HandshakeOrdersProps) {
  const rows = useMemo(
    (): Row[] => [
      // The list of the server may hold the saved job as well.
      ...(savedJob ? [{ key: 'saved', item: getHandshakeItemForInwarding(savedJob) }] : []),
      ...pickingJobs.map((job, index) => ({
        key: job.job_id ?? job.id ?? job.orderJobId ?? String(index),
        item: getHandshakeItem(job),
      })),
      ...salesReturnInwardingJobs.map((job) => ({
        key: job.job_id,
        item: getHandshakeItemForInwarding(job),
      })),
    ],
    [savedJob, pickingJobs, salesReturnInwardingJobs],
  );
  const renderItem = useCallback(
    ({ item: { item }, index }: { item: Row; index: number }) => (
      <HandshakeItem index={index} item={item} onSelect={onSelect} onStart={onStart} />
    ),
    [onSelect, onStart],
  );
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={rows}
      keyExtractor={keyExtractor}
      refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={isLoading} />}
      renderItem={renderItem}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, content: { padding: 12 } });

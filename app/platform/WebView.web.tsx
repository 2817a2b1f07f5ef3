import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlankPageProps, WebViewProps } from './webViewTypes';

export type * from './webViewTypes';

/** What a page of the pod reports by its first script, `pod/webPicker/relay.ts`. */
type RelayMessage =
  | { kind: 'opened' }
  | { kind: 'loaded'; canGoBack: boolean }
  | { kind: 'message'; text: string; address: string };

interface OpenedPage {
  /** 0 when no answer came. */
  status: number;
  /** An address that opens the page once. Absent when there is no page to show. */
  address?: string;
}

async function askForPage(
  url: string,
  headers: Record<string, string>,
  startScript: string,
  signal: AbortSignal,
) {
  const response = await fetch('/pod/pages', {
    signal,
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ url, headers, startScript }),
  });
  const page: OpenedPage = await response.json();
  if (!page.status) throw new Error('The page does not answer');
  return page;
}

/**
 * The page in an `iframe`. The app can neither set its request headers nor run scripts in it. So the pod
 * loads the page with the headers, and adds a first script that runs what the app sends.
 */
export function WebView({
  ref,
  source: { uri, headers },
  style,
  startScript,
  loadedScript,
  renderLoading,
  ...events
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [address, setAddress] = useState<string>();
  const [isLoading, setIsLoading] = useState(true);
  /** Whether the page has reported that it opened. One that doesn't isn't the pod's, and gets no scripts. */
  const isKnown = useRef(false);
  const hasOpened = useRef(false);
  const { origin } = new URL(uri);

  const tellPage = useEffectEvent((message: { run: string } | { start: string }) => {
    if (isKnown.current) frame.current?.contentWindow?.postMessage(message, origin);
  });

  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (run) => tellPage({ run }),
      // The window has one history, in which the frame's pages come last.
      goBack: () => window.history.back(),
      requestFocus: () => frame.current?.focus(),
    }),
    [],
  );

  const load = useEffectEvent(async (signal: AbortSignal) => {
    try {
      const page = await askForPage(uri, headers, startScript, signal);
      const { status } = page;
      if (page.address) setAddress(page.address);
      else events.onError({ url: uri, description: `HTTP ${status}`, statusCode: status });
    } catch (error) {
      if (!signal.aborted) events.onError({ url: uri, description: String(error) });
    }
  });
  useEffect(() => {
    const request = new AbortController();
    load(request.signal);
    return () => request.abort();
  }, []);

  useEffect(() => tellPage({ start: startScript }), [startScript]);

  const onRelay = useEffectEvent((message: RelayMessage, sender: string) => {
    if (message.kind !== 'message' && sender !== origin) return;
    if (message.kind === 'opened') {
      isKnown.current = true;
      hasOpened.current = true;
    }
    if (message.kind === 'message') events.onMessage(message.text, message.address, sender);
    if (message.kind === 'loaded') {
      events.onLoadProgress(message.canGoBack);
      tellPage({ run: loadedScript });
      setIsLoading(false);
      events.onLoadEnd();
    }
  });
  useEffect(() => {
    const listen = ({ source, data, origin: sender }: MessageEvent<RelayMessage>) => {
      if (data?.kind && source === frame.current?.contentWindow) onRelay(data, sender);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const onFrameLoad = () => {
    if (!hasOpened.current) {
      isKnown.current = false;
      // Only a page of the web picker can have led to this foreign one, so there is a way back.
      events.onLoadProgress(true);
    }
    hasOpened.current = false;
  };

  return (
    <View style={[styles.fill, style]}>
      {address && (
        <iframe
          allow="camera; microphone; autoplay"
          onLoad={onFrameLoad}
          ref={frame}
          src={address}
          style={{ border: 0, flex: 1 }}
          title="Page"
        />
      )}
      {isLoading && renderLoading()}
    </View>
  );
}

/** An empty page that runs one script: the pod has one in the origin of its other pages. */
export function BlankPage({ address, script, onDone }: BlankPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(address);
  const onAnswer = useEffectEvent(({ source }: MessageEvent) => {
    if (source === frame.current?.contentWindow) onDone();
  });
  useEffect(() => {
    const listen = (answer: MessageEvent) => onAnswer(answer);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  return (
    <iframe
      hidden
      onLoad={() => frame.current?.contentWindow?.postMessage(script, origin)}
      ref={frame}
      src={`${origin}/pod/blank`}
      title="Blank page"
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

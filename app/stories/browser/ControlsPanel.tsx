import { isValidElement, useState } from 'react';
import { Switch, Text, TextInput, View } from 'react-native';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { DatePicker } from '@/platform/DatePicker';
import { getParameters } from '../registry';
import type { Args } from '../types';
import { styles } from './StoryBrowser.styles';

interface ControlProps {
  name: string;
  value: unknown;
  onChange: (value: unknown) => void;
}

interface TextControlProps extends ControlProps {
  write: (value: unknown) => string;
  /** Undefined for a text that stands for no value; the story then keeps the last one. */
  read: (text: string) => unknown;
}

function TextControl({ name, value, onChange, write, read }: TextControlProps) {
  const [text, setText] = useState(() => write(value));
  const isWrong = read(text) === undefined;
  return (
    <TextInput
      accessibilityLabel={name}
      onChangeText={(typed) => {
        setText(typed);
        const typedValue = read(typed);
        if (typedValue !== undefined) onChange(typedValue);
      }}
      style={[styles.input, isWrong && styles.wrongInput]}
      value={text}
    />
  );
}

const readText = (text: string) => text;
const readNumber = (text: string) =>
  text.trim() === '' || Number.isNaN(Number(text)) ? undefined : Number(text);
const readJson = (text: string) => safeJsonParse(text) ?? undefined;

function DateControl({ name, value, onChange }: ControlProps) {
  const [isOpen, setOpen] = useState(false);
  const date = new Date(String(value));
  return (
    <>
      <Text
        accessibilityLabel={name}
        accessibilityRole="button"
        onPress={() => setOpen(true)}
        style={styles.link}
      >
        {date.toDateString()}
      </Text>
      {isOpen && (
        <DatePicker
          date={Number.isNaN(date.getTime()) ? new Date() : date}
          onChange={(_event, chosen) => {
            setOpen(false);
            if (chosen) onChange(chosen.toISOString());
          }}
        />
      )}
    </>
  );
}

/** Callbacks and drawn elements cannot be typed, nor can a record that holds some. */
const isData = (value: unknown): boolean =>
  typeof value !== 'function' &&
  !isValidElement(value) &&
  (!(value instanceof Object) || Object.values(value).every(isData));

/** Chooses the control that suits the value. */
function Control(props: ControlProps) {
  const { name, value, onChange } = props;
  const { color, date } = getParameters().controls?.matchers ?? {};
  if (typeof value === 'boolean') {
    return <Switch accessibilityLabel={name} onValueChange={onChange} value={value} />;
  }
  if (date?.test(name)) return <DateControl {...props} />;
  if (typeof value === 'string') {
    return (
      <>
        <TextControl {...props} read={readText} write={String} />
        {color?.test(name) && <View style={[styles.swatch, { backgroundColor: value }]} />}
      </>
    );
  }
  if (typeof value === 'number') return <TextControl {...props} read={readNumber} write={String} />;
  if (!isData(value)) return <Text style={styles.value}>–</Text>;
  return <TextControl {...props} read={readJson} write={(record) => JSON.stringify(record) ?? ''} />;
}

interface ControlsPanelProps {
  args: Args;
  onChange: (args: Args) => void;
  onReset: () => void;
}

export function ControlsPanel({ args, onChange, onReset }: ControlsPanelProps) {
  // The text controls hold what is typed, so a reset draws them anew.
  const [resets, setResets] = useState(0);
  return (
    <>
      {Object.entries(args).map(([name, value]) => (
        <View key={`${name} ${resets}`} style={styles.control}>
          <Text style={styles.name}>{name}</Text>
          <Control name={name} onChange={(changed) => onChange({ ...args, [name]: changed })} value={value} />
        </View>
      ))}
      <Text
        accessibilityRole="button"
        onPress={() => {
          onReset();
          setResets(resets + 1);
        }}
        style={styles.link}
      >
        Reset
      </Text>
    </>
  );
}

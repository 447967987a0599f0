export interface AlertButton {
  readonly text: string;
  readonly style?: 'default' | 'cancel' | 'destructive';
  readonly onPress?: () => void;
}

export interface Alerts {
  /** A system alert; without buttons it has one "OK". */
  alert(title: string, message?: string, buttons?: readonly AlertButton[]): void;
}

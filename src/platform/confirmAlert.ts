import { showAlert } from './alert';

type Question = {
  title: string;
  message?: string;
  cancel: string;
  confirm: string;
  destructive?: boolean;
};

/** Asks a yes-or-no question in an alert. Dismissing it counts as no. */
export function confirmAlert({ title, message, cancel, confirm, destructive }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    showAlert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: confirm, style: destructive ? 'destructive' : 'default', onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
}

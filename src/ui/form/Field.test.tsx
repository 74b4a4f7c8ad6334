import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen } from '@testing-library/react-native';
import { Field, type FieldProps } from './Field';

test.each<[typed: string, input: FieldProps, text: string]>([
  ['١٢٣٤٥٦٧٨', { inputMode: 'numeric' }, '12345678'],
  ['۸۵', { keyboardType: 'number-pad' }, '85'],
  ['１５：００', { keyboardType: 'numbers-and-punctuation' }, '15:00'],
  ['1234 5678', { inputMode: 'numeric', maxLength: 8 }, '12345678'],
  ['123 456 789', { keyboardType: 'number-pad', maxLength: 8 }, '12345678'],
  ['49,90', { keyboardType: 'number-pad' }, '49,90'],
  ['\u200e1234–5678\u202c', { inputMode: 'numeric', maxLength: 8 }, '12345678'],
  ['\u200f30-06-2021', { keyboardType: 'numbers-and-punctuation', maxLength: 10 }, '30-06-2021'],
  ['Às ١٥ horas', {}, 'Às ١٥ horas'],
  ['Rita 2@example.com', { inputMode: 'email' }, 'Rita 2@example.com'],
])('%s typed into %j is %s', async (typed, input, text) => {
  const onChangeText = jest.fn();
  await renderWithProviders(<Field aria-label="campo" onChangeText={onChangeText} {...input} />);
  const field = screen.getByLabelText('campo');
  // The system cuts a pasted text before the app sees it.
  await fireEvent.changeText(field, typed.slice(0, field.props.maxLength));
  expect(onChangeText).toHaveBeenCalledWith(text);
});

import { Redirect, useLocalSearchParams } from 'expo-router';
import { areaPessoal } from '../rotas';

/** Catches the end of a hosted flow when the system hands it to the app as an ordinary link. */
export function AppReturn() {
  const { status } = useLocalSearchParams();
  return <Redirect href={status === 'kyc' || status === 'stripe' ? areaPessoal() : '/cliente/marcacoes'} />;
}

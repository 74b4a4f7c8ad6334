import { Redirect } from 'expo-router';

const ParaOFeed = () => <Redirect href="/comunidade" />;

// Questions and articles have no lists of their own: both live in the hub.
export { ParaOFeed as NoticiasParaOFeed, ParaOFeed as PerguntasParaOFeed };

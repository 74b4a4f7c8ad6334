import { enableFreeze } from 'react-native-screens';
import { finishHostedFlow } from '@/platform/browser';

// Screens out of view stay mounted, but do not render again until they are back.
enableFreeze(true);

finishHostedFlow();

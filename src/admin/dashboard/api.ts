/*
 * Reads the dashboard counts under 'counts', with MOCK_COUNTS as the sample.
 */
import { ler } from '../kit/api';
import { MOCK_COUNTS } from './samples';

export const lerContagens = () => ler('counts', MOCK_COUNTS);

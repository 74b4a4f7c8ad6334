import AsyncStorage from '@react-native-async-storage/async-storage';
import { CHANGELOG } from '@/core/changelog/entries';
import { latestNewsId } from '@/core/changelog/newsId';
import { readUnseenNews } from './newsSeen';

jest.mock('@react-native-async-storage/async-storage', () => ({ getItem: jest.fn(), setItem: jest.fn() }));
const device = jest.mocked(AsyncStorage);

beforeEach(() => jest.resetAllMocks());

test('a new install has nothing unseen and starts counting from now', async () => {
  device.getItem.mockResolvedValue(null);
  expect(await readUnseenNews()).toBe(0);
  expect(device.setItem).toHaveBeenCalledWith('quorela.news_seen', latestNewsId());
});

test.each([
  [`${CHANGELOG.length - 1}#2026-01-01`, 1],
  [`${CHANGELOG.length + 5}#2026-01-01`, 0],
  ['garbage', CHANGELOG.length],
])('the marker %s leaves %d unseen', async (marker, unseen) => {
  device.getItem.mockResolvedValue(marker);
  expect(await readUnseenNews()).toBe(unseen);
});

test('a failed read leaves the marker alone', async () => {
  device.getItem.mockRejectedValue(new Error('disk'));
  await expect(readUnseenNews()).rejects.toThrow('disk');
  expect(device.setItem).not.toHaveBeenCalled();
});

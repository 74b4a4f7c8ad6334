import type * as Native from './endAnchor';

/** A reversed column scrolls from its end, where it therefore also opens. */
export const END_ANCHORED: typeof Native.END_ANCHORED = { style: { flexDirection: 'column-reverse' } };

/** Offsets count from the end, upwards and below zero. */
export const distanceFromTop: typeof Native.distanceFromTop = ({
  contentOffset,
  contentSize,
  layoutMeasurement,
}) => contentSize.height - layoutMeasurement.height + contentOffset.y;

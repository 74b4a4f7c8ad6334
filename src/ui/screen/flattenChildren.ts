import { Children, Fragment, isValidElement, type ReactNode } from 'react';

/** Opens fragments and drops absent children. A child keeps its key when a sibling comes or goes. */
export function flattenChildren(children: ReactNode, prefix = ''): { key: string; node: ReactNode }[] {
  return Children.toArray(children).flatMap((node, index) => {
    if (node === '') return [];
    if (!isValidElement<{ children?: ReactNode }>(node)) return [{ key: `${prefix}${index}`, node }];
    const key = `${prefix}${node.key}`;
    return node.type === Fragment ? flattenChildren(node.props.children, key) : [{ key, node }];
  });
}

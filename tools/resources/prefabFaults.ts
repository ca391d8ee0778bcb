import { type AssetIndex, assetKey } from '#engine/Assets/AssetIndex';
import '#engine/components';
import { componentClass } from '#engine/Scene/Component';
import { assetsOf, type NodeData } from '#engine/Scene/Prefab';

/**
 * The names in a prefab that the game does not know. Otherwise they would only be noticed when its screen is opened.
 */
export function prefabFaults(prefab: NodeData, assets: AssetIndex['assets']): string[] {
  try {
    const missing = assetsOf(prefab).filter(({ type, path }) => !assets[assetKey(type, path)]);
    return [...unknownFields(prefab), ...missing.map(({ type, path }) => `there is no ${type} "${path}"`)];
  } catch (error) {
    return [(error as Error).message];
  }
}

function unknownFields(node: NodeData): string[] {
  const faults = (node.parts ?? []).flatMap(({ type, enabled: _, ...values }) => {
    const { fields } = componentClass(type);
    const unknown = Object.keys(values).filter(name => !(name in fields));
    return unknown.map(name => `"${node.name}" gives ${type} a "${name}", which it does not have`);
  });
  return [...faults, ...(node.children ?? []).flatMap(unknownFields)];
}

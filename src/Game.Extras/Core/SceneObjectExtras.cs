/*
 * Applies one operation to the objects below a scene object: destroying its children, or giving a
 * whole subtree the same layer.
 */
using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="SceneObjectUtils"/>.</summary>
public static class SceneObjectExtras
{
    public static void KillAllChildren(this SceneObject parent)
    {
        foreach (var child in parent.GetChildren())
        {
            child.Destroy();
        }
    }

    public static void SetLayerRecursive(this SceneObject sceneObject, Layer layer)
    {
        sceneObject.Layer = layer;
        foreach (var child in sceneObject.Children)
        {
            // Goes depth first, each parent before its children, and ends at objects without
            // children.
            child.SetLayerRecursive(layer);
        }
    }
}

/*
 * Changes and measures whole branches of the scene tree. The killing methods remove the direct
 * children from a copied list, and the layer setter calls itself down the tree. For bounds,
 * GetLocalBoundsForObject starts one box that Grow passes by reference through the branch, while
 * Include stretches it around each point.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Helpers for scene object hierarchies.</summary>
public static class SceneObjectUtils
{
    private static readonly Layer IgnoreBounds = Layer.Named("IgnoreBounds");

    /// <summary>
    /// Copies the list, so a caller can destroy children while looping over the result.
    /// </summary>
    public static List<SceneObject> GetChildren(this SceneObject parent) => [.. parent.Children];

    public static void KillAllChildren(this SceneObject parent)
    {
        foreach (var child in parent.GetChildren())
        {
            child.Destroy();
        }
    }

    public static void KillAllChildrenImmediate(this SceneObject parent)
    {
        foreach (var child in parent.GetChildren())
        {
            child.DestroyNow();
        }
    }

    public static void SetLayerRecursive(this SceneObject sceneObject, Layer layer)
    {
        sceneObject.Layer = layer;
        foreach (var child in sceneObject.Children)
        {
            child.SetLayerRecursive(layer);
        }
    }

    /// <summary>Returns the local-space bounds of all models in the hierarchy. The bounds always include the origin.</summary>
    public static Box GetLocalBoundsForObject(this SceneObject reference, bool includeInactive = false)
    {
        // Starts as a point at the origin, so corners at X 2 and 4 give a box from 0 to 4, not
        // from 2 to 4.
        var bounds = default(Box);
        Grow(reference, reference, includeInactive, ref bounds);
        return bounds;
    }

    /// <summary>Adds two opposite corners of each model's bounds, scaled by the reference object's world Y scale.</summary>
    private static void Grow(SceneObject reference, SceneObject sceneObject, bool includeInactive, ref Box bounds)
    {
        // An object on the ignored layer adds nothing itself, but its children are still visited.
        if (sceneObject.Layer != IgnoreBounds && sceneObject.Find<ModelView>() is { } view)
        {
            // Returns instead of going on, so the children of an inactive model object are left
            // out too.
            if (!includeInactive && !sceneObject.ActiveInScene)
            {
                return;
            }

            if (view.Model is { } model)
            {
                var half = model.Bounds.Size / 2 * reference.WorldScale.Y;
                Include(reference.ToLocal(sceneObject.ToWorld(model.Bounds.Center - half)), ref bounds);
                Include(reference.ToLocal(sceneObject.ToWorld(model.Bounds.Center + half)), ref bounds);
            }
        }

        foreach (var child in sceneObject.Children)
        {
            Grow(reference, child, includeInactive, ref bounds);
        }
    }

    private static void Include(Vector3 point, ref Box bounds) =>
        bounds = new Box(Vector3.Min(bounds.Low, point), Vector3.Max(bounds.High, point));
}

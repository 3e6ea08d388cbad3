using System.Numerics;
using Engine;

namespace Game;

/// <summary>Walks through things and what hangs on them.</summary>
public static class SceneObjectUtils
{
    private static readonly Layer IgnoreBounds = Layer.Named("IgnoreBounds");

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

    public static void SetLayerRecursive(this SceneObject thing, Layer layer)
    {
        thing.Layer = layer;
        foreach (var child in thing.Children)
        {
            child.SetLayerRecursive(layer);
        }
    }

    /// <summary>The space that the models of a thing take, in its own measures. Its origin always belongs to it.</summary>
    public static Box GetLocalBoundsForObject(this SceneObject reference, bool includeInactive = false)
    {
        var bounds = default(Box);
        Grow(reference, reference, includeInactive, ref bounds);
        return bounds;
    }

    /// <summary>Road objects are measured by two corners, both scaled by the height of the whole.</summary>
    private static void Grow(SceneObject reference, SceneObject thing, bool includeInactive, ref Box bounds)
    {
        if (thing.Layer != IgnoreBounds && thing.Find<ModelView>() is { } view)
        {
            if (!includeInactive && !thing.ActiveInScene)
            {
                return;
            }

            if (view.Model is { } model)
            {
                var half = model.Bounds.Size / 2 * reference.WorldScale.Y;
                Include(reference.ToLocal(thing.ToWorld(model.Bounds.Center - half)), ref bounds);
                Include(reference.ToLocal(thing.ToWorld(model.Bounds.Center + half)), ref bounds);
            }
        }

        foreach (var child in thing.Children)
        {
            Grow(reference, child, includeInactive, ref bounds);
        }
    }

    private static void Include(Vector3 point, ref Box bounds) =>
        bounds = new Box(Vector3.Min(bounds.Low, point), Vector3.Max(bounds.High, point));
}

using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Helpers for scene object hierarchies.</summary>
public static class SceneObjectUtils
{
    private static readonly Layer _ignoreBounds = Layer.Named("IgnoreBounds");

    /// <summary>The nearest object of type T on the way up, starting with the object itself.</summary>
    public static T? FindInParents<T>(this SceneObject? start)
        where T : class => start == null ? null : start as T ?? start.Parent.FindInParents<T>();

    /// <summary>Adds several children, in drawing order.</summary>
    public static void AddChildren(this SceneObject parent, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children)
        {
            parent.Add(child);
        }
    }

    public static List<SceneObject> GetChildren(this SceneObject parent) => [.. parent.Children];

    public static void KillAllChildrenImmediate(this SceneObject parent)
    {
        foreach (var child in parent.GetChildren())
        {
            child.DestroyNow();
        }
    }

    /// <summary>Returns the local-space bounds of all models in the hierarchy. The bounds always include the origin.</summary>
    public static BoundingBox GetLocalBoundsForObject(this SceneObject reference, bool includeInactive = false)
    {
        var bounds = default(BoundingBox);
        ExpandBounds(reference, reference, includeInactive, ref bounds);
        return bounds;
    }

    /// <summary>Adds two opposite corners of each model's bounds, scaled by the reference object's world Y scale.</summary>
    private static void ExpandBounds(SceneObject reference, SceneObject sceneObject, bool includeInactive, ref BoundingBox bounds)
    {
        if (sceneObject.Layer != _ignoreBounds && sceneObject.Find<ModelView>() is { } view)
        {
            if (!includeInactive && !sceneObject.ActiveInScene)
            {
                return;
            }

            if (view.Model is { } model)
            {
                var half = model.Bounds.Size / 2 * reference.WorldScale.Y;
                Encapsulate(reference.ToLocal(sceneObject.ToWorld(model.Bounds.Center - half)), ref bounds);
                Encapsulate(reference.ToLocal(sceneObject.ToWorld(model.Bounds.Center + half)), ref bounds);
            }
        }

        foreach (var child in sceneObject.Children)
        {
            ExpandBounds(reference, child, includeInactive, ref bounds);
        }
    }

    private static void Encapsulate(Vector3 point, ref BoundingBox bounds) =>
        bounds = new BoundingBox(Vector3.Min(bounds.Min, point), Vector3.Max(bounds.Max, point));
}

using System.Numerics;
using Engine;

namespace Game;

/// <summary>How much room a thing takes.</summary>
public static class ObjectBounds
{
    /// <summary>The bounds of all models on and below a thing, in its own space. They always hold its origin.</summary>
    public static Box Of(SceneObject thing)
    {
        var (low, high) = (Vector3.Zero, Vector3.Zero);
        var views = new List<ModelView>();
        thing.FindAllBelow(views, alsoInactive: true);
        foreach (var view in views)
        {
            if (view.Model is { } model)
            {
                var (a, b) = (thing.ToLocal(view.Object.ToWorld(model.Bounds.Low)), thing.ToLocal(view.Object.ToWorld(model.Bounds.High)));
                (low, high) = (Vector3.Min(low, Vector3.Min(a, b)), Vector3.Max(high, Vector3.Max(a, b)));
            }
        }

        return new Box(low, high);
    }
}

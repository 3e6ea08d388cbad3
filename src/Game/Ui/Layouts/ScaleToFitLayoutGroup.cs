using System.Numerics;
using Engine;

namespace Game;

/// <summary>Children of one shape in a line, as thick as that allows. Where there is no room they all shrink, and so does the space between.</summary>
public abstract class ScaleToFitLayoutGroup(int main) : Layout
{
    /// <summary>Width to height of a child.</summary>
    public float AspectRatio { get; set => Set(ref field, value); } = 1;

    public float Spacing { get; set => Set(ref field, value); }

    protected override void Measure(int axis)
    {
        float wanted = 0;
        foreach (var item in Items)
        {
            float one = WishOf(item, axis).Preferred;
            wanted = axis == main ? wanted + one : MathF.Max(wanted, one);
        }

        Want(axis, 0, wanted + PaddingAlong(axis) + (axis == main ? Gaps : 0));
    }

    protected override void Place(int axis)
    {
        // Along the line for each unit across it.
        float shape = main == 0 ? AspectRatio : 1 / AspectRatio;
        float along = Inner(main), across = Inner(1 - main);
        float needed = Gaps + across * shape * Items.Count;
        float scale = along < needed ? along / needed : 1;
        var size = new Vector2(across * scale);
        size[main] *= shape;

        float used = axis == main ? Items.Count * size[main] + Gaps * scale : size[axis];
        float from = StartOf(axis, used);
        foreach (var item in Items)
        {
            Put(item, axis, from, size[axis]);
            from += axis == main ? size[axis] + Spacing * scale : 0;
        }
    }

    private float Gaps => Spacing * Math.Max(0, Items.Count - 1);
}

public sealed class ScaleToFitHorizontalLayoutGroup() : ScaleToFitLayoutGroup(0);

public sealed class ScaleToFitVerticalLayoutGroup() : ScaleToFitLayoutGroup(1);

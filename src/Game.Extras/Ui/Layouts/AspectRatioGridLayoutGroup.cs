using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>A grid whose cells share the width and keep their aspect ratio; the height follows from the number of rows.</summary>
public sealed class AspectRatioGridLayoutGroup : Layout
{
    private int _columns = 1;
    private Vector2 _cell;
    private float _calculatedHeight;

    /// <summary>Cell width divided by cell height.</summary>
    public float AspectRatio { get; set => Set(ref field, value); } = 1;

    public int MaxChildrenPerRow { get; set => Set(ref field, value); } = 3;

    public Vector2 Spacing { get; set => Set(ref field, value); }

    public GridChildSizeLimitType GridChildSizeLimitType { get; set => Set(ref field, value); }

    /// <summary>Cell width for <see cref="GridChildSizeLimitType.SetValue"/>.</summary>
    public float ChildMaxSize { get; set => Set(ref field, value); }

    public float GetAutoMaxSize(float totalWidth) => totalWidth / MaxChildrenPerRow;

    protected override void Measure(int axis)
    {
        MeasureCells();
        float preferred = axis == 0 ? 0 : _calculatedHeight;
        SetSizeRequest(axis, preferred, preferred);
    }

    protected override void Arrange(int axis)
    {
        MeasureCells();
        float used = axis == 0 ? Length(0, _columns) : _calculatedHeight;
        float start = (Owner.ActualSize[axis] - used) / 2 + (axis == 0 ? Padding.X : Padding.Y);
        for (int i = 0; i < Items.Count; i++)
        {
            int index = axis == 0 ? i % _columns : i / _columns;
            PlaceItem(Items[i], axis, start + index * (_cell[axis] + Spacing[axis]), _cell[axis]);
        }
    }

    private void MeasureCells()
    {
        if (Items.Count == 0)
        {
            return;
        }

        _columns = Math.Min(MaxChildrenPerRow, Items.Count);
        float availableWidth = InnerSize(0) - Spacing.X * (_columns - 1);
        float width = GridChildSizeLimitType switch
        {
            GridChildSizeLimitType.SetValue => ChildMaxSize,
            GridChildSizeLimitType.Auto => availableWidth / MaxChildrenPerRow,
            _ => availableWidth / _columns,
        };
        _cell = new Vector2(width, width / AspectRatio);
        _calculatedHeight = Length(1, (Items.Count + _columns - 1) / _columns) + PaddingAlong(1);
    }

    private float Length(int axis, int cells) => cells * _cell[axis] + (cells - 1) * Spacing[axis];
}

/// <summary>How the cell width is limited when a row is not full.</summary>
public enum GridChildSizeLimitType
{
    None = 0,

    /// <summary>As wide as in a full row.</summary>
    Auto = 1,
    SetValue = 2,
}

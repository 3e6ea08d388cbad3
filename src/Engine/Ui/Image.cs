using System.Numerics;

namespace Engine;

/// <summary>A nine-sliced sprite, or a solid rectangle if there is no sprite. Blocks touches by default.</summary>
public class Image : Element
{
    public Image() => HitTest = HitTestMode.Block;

    public Sprite? Sprite { get; set => Set(ref field, value); }

    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>The visible fraction, from 0 to 1.</summary>
    public float Fill { get; set => Set(ref field, value); } = 1;

    /// <summary>True to fill around the centre, starting at the top; false to fill from the left.</summary>
    public bool FillsClockwise { get; set => Set(ref field, value); }

    /// <summary>Scales the nine-slice borders, and with them the corner radius. Borders shrink automatically if they don't fit.</summary>
    public float BorderScale { get; set => Set(ref field, value); } = 1;

    internal virtual Color EffectiveColor => Color;

    protected override Vector2 NaturalSize(float? width) => Sprite?.Size ?? Vector2.Zero;

    protected override void Paint(QuadWriter writer)
    {
        if (EffectiveColor.A <= 0)
        {
            return;
        }

        var sprite = Sprite ?? Sprite.White;
        var area = Rectangle.Part(sprite.VisiblePart);
        if (FillsClockwise)
        {
            PaintRadial(writer.Add(sprite.Texture, 4), area, sprite.SourceRect);
        }
        else
        {
            PaintSliced(writer, sprite.Texture, area, sprite.SourceRect);
        }
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            InvalidateGeometry();
        }
    }

    private void PaintSliced(QuadWriter writer, Texture texture, Rect area, Rect source)
    {
        var borders = Sprite?.Borders ?? default;
        float scale = EffectiveBorderScale();
        int columns = borders.X + borders.Z > 0 ? 3 : 1;
        int rows = borders.Y + borders.W > 0 ? 3 : 1;
        var filled = Rectangle;
        filled = filled with { Width = filled.Width * Math.Clamp(Fill, 0, 1) };
        var vertices = writer.Add(texture, columns * rows);
        uint color = EffectiveColor.Packed;
        int next = 0;
        for (int row = 0; row < rows; row++)
        {
            var (bottom, top) = SliceRange(row, rows, area.Y, area.Top, borders.W * scale, borders.Y * scale);
            var (low, high) = SliceRange(row, rows, source.Top, source.Y, -borders.W, -borders.Y);
            (low, high) = row == 1 ? Crop(low, high, (top - bottom) / scale) : (low, high);
            for (int column = 0; column < columns; column++)
            {
                var (left, right) = SliceRange(column, columns, area.X, area.Right, borders.X * scale, borders.Z * scale);
                var (start, end) = SliceRange(column, columns, source.X, source.Right, borders.X, borders.Z);
                (start, end) = column == 1 ? Crop(start, end, (right - left) / scale) : (start, end);
                var slice = Rect.FromMinMax(new(left, bottom), new(right, top));
                Write(vertices.Slice(next, 4), slice, Rect.FromMinMax(new(start, low), new(end, high)), slice.Intersect(filled), color);
                next += 4;
            }
        }
    }

    /// <summary>The range of one of three slices along an axis, or the whole range if the axis isn't sliced.</summary>
    private static (float From, float To) SliceRange(int index, int count, float from, float to, float first, float last) => (index, count) switch
    {
        (_, 1) => (from, to),
        (0, _) => (from, from + first),
        (1, _) => (from + first, to - last),
        _ => (to - last, to),
    };

    /// <summary>Crops the centre slice's source range instead of squeezing it, since minification would blur it.</summary>
    private static (float From, float To) Crop(float from, float to, float length)
    {
        float center = (from + to) / 2;
        float half = Math.Clamp(length / 2, 0, MathF.Abs(to - from) / 2) * MathF.Sign(to - from);
        return (center - half, center + half);
    }

    private static void Write(Span<Vertex> vertices, Rect slice, Rect source, Rect filled, uint color)
    {
        if (filled.Width <= 0 || filled.Height <= 0)
        {
            vertices.Clear();
            return;
        }

        float scaleX = source.Width / slice.Width;
        float scaleY = source.Height / slice.Height;
        float left = source.X + (filled.X - slice.X) * scaleX;
        float right = source.X + (filled.Right - slice.X) * scaleX;
        float bottom = source.Y + (filled.Y - slice.Y) * scaleY;
        float top = source.Y + (filled.Top - slice.Y) * scaleY;
        QuadWriter.WriteRect(vertices, filled, new(left, bottom), new(right, top), color);
    }

    private float EffectiveBorderScale()
    {
        if (Sprite is not { } sprite)
        {
            return 1;
        }

        var borders = sprite.Borders;
        var size = ActualSize;
        float borderWidth = borders.X + borders.Z;
        float high = borders.Y + borders.W;

        // For a three-slice sprite, scale the caps with the unsliced axis so that they keep their aspect ratio.
        float scale = high <= 0 ? BorderScale * size.Y / sprite.Size.Y : borderWidth <= 0 ? BorderScale * size.X / sprite.Size.X : BorderScale;
        scale = borderWidth > 0 ? MathF.Min(scale, size.X / borderWidth) : scale;
        return MathF.Max(0, high > 0 ? MathF.Min(scale, size.Y / high) : scale);
    }

    /// <summary>Draws one quad per quadrant; the last is cut off at the fill angle.</summary>
    private void PaintRadial(Span<Vertex> vertices, Rect area, Rect source)
    {
        uint color = EffectiveColor.Packed;
        float fill = Math.Clamp(Fill, 0, 1) * 4;
        for (int quarter = 0; quarter < 4; quarter++)
        {
            float fraction = Math.Clamp(fill - quarter, 0, 1);
            var target = vertices.Slice(quarter * 4, 4);
            if (fraction <= 0)
            {
                target.Clear();
                continue;
            }

            target[0] = At(Vector2.Zero);
            target[1] = At(PointOnSquare(quarter));
            target[2] = At(PointOnSquare(quarter + MathF.Min(fraction, 0.5f)));
            target[3] = At(PointOnSquare(quarter + fraction));
        }

        Vertex At(Vector2 point)
        {
            // The point is in [-1, 1], relative to the centre.
            var fraction = point / 2 + new Vector2(0.5f);
            return new(
                new(area.X + area.Width * fraction.X, area.Y + area.Height * fraction.Y, 0),
                new(source.X + source.Width * fraction.X, source.Top - source.Height * fraction.Y), color);
        }
    }

    /// <summary>Where a ray from the centre meets the square [-1, 1], for an angle in quarter turns clockwise from the top.</summary>
    private static Vector2 PointOnSquare(float quarters)
    {
        var (sine, cosine) = MathF.SinCos(quarters * MathF.PI / 2);
        return new Vector2(sine, cosine) / MathF.Max(MathF.Abs(sine), MathF.Abs(cosine));
    }
}

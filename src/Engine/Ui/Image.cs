using System.Numerics;

namespace Engine;

/// <summary>Where an image that is not full begins.</summary>
public enum FillWay
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>From the top, like the hand of a clock.</summary>
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture, stretched between its borders; without one, a rectangle in its colour. It catches touches.</summary>
public class Image : Element
{
    public Image() => Touches = Touches.Catch;

    public Sprite? Sprite { get; set => Set(ref field, value); }

    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>The share that is shown.</summary>
    public float Fill { get; set => Set(ref field, value); } = 1;

    public FillWay FillWay { get; set => Set(ref field, value); }

    /// <summary>How large the sprite's borders are drawn, and so the radius of its corners. They shrink by themselves where there is no room.</summary>
    public float BorderScale { get; set => Set(ref field, value); } = 1;

    internal virtual Color ShownColor => Color;

    protected override Vector2 NaturalSize(float? width) => Sprite?.Size ?? Vector2.Zero;

    protected override void Paint(Painter painter)
    {
        if (ShownColor.A <= 0)
        {
            return;
        }

        var (picture, source) = Sprite is { } sprite ? (sprite.Picture, sprite.Place) : (Sprite.White.Picture, Sprite.White.Place);
        if (FillWay is FillWay.Clockwise or FillWay.CounterClockwise)
        {
            PaintRound(painter.Add(picture, 4), source);
        }
        else
        {
            PaintPieces(painter, picture, source);
        }
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            MarkLook();
        }
    }

    private void PaintPieces(Painter painter, Picture picture, Area source)
    {
        var (borders, scale) = (Sprite?.Borders ?? default, ScaleOfBorders());
        var area = Rectangle;
        int columns = borders.X + borders.Z > 0 ? 3 : 1, rows = borders.Y + borders.W > 0 ? 3 : 1;
        var shown = Shown(area);
        var corners = painter.Add(picture, columns * rows);
        uint color = ShownColor.Packed;
        int next = 0;
        for (int row = 0; row < rows; row++)
        {
            var (bottom, top) = Piece(row, rows, area.Y, area.Top, borders.W * scale, borders.Y * scale);
            var (low, high) = Piece(row, rows, source.Top, source.Y, -borders.W, -borders.Y);
            (low, high) = row == 1 ? Crop(low, high, (top - bottom) / scale) : (low, high);
            for (int column = 0; column < columns; column++)
            {
                var (left, right) = Piece(column, columns, area.X, area.Right, borders.X * scale, borders.Z * scale);
                var (start, end) = Piece(column, columns, source.X, source.Right, borders.X, borders.Z);
                (start, end) = column == 1 ? Crop(start, end, (right - left) / scale) : (start, end);
                var piece = Area.Between(new(left, bottom), new(right, top));
                Write(corners.Slice(next, 4), piece, Area.Between(new(start, low), new(end, high)), piece.Within(shown), color);
                next += 4;
            }
        }
    }

    /// <summary>The ends of one of three pieces, or of the only one.</summary>
    private static (float From, float To) Piece(int index, int count, float from, float to, float first, float last) => (index, count) switch
    {
        (_, 1) => (from, to),
        (0, _) => (from, from + first),
        (1, _) => (from + first, to - last),
        _ => (to - last, to),
    };

    /// <summary>The middle is made to be stretched. Squeezed it would be drawn blurred, so less of it is taken.</summary>
    private static (float From, float To) Crop(float from, float to, float length)
    {
        float middle = (from + to) / 2, half = Math.Clamp(length / 2, 0, MathF.Abs(to - from) / 2) * MathF.Sign(to - from);
        return (middle - half, middle + half);
    }

    private static void Write(Span<Corner> corners, Area piece, Area source, Area shown, uint color)
    {
        if (shown.Width <= 0 || shown.Height <= 0)
        {
            corners.Clear();
            return;
        }

        float across = source.Width / piece.Width, along = source.Height / piece.Height;
        float left = source.X + (shown.X - piece.X) * across, right = source.X + (shown.Right - piece.X) * across;
        float bottom = source.Y + (shown.Y - piece.Y) * along, top = source.Y + (shown.Top - piece.Y) * along;
        corners[0] = new(new(shown.X, shown.Y, 0), new(left, bottom), color);
        corners[1] = new(new(shown.X, shown.Top, 0), new(left, top), color);
        corners[2] = new(new(shown.Right, shown.Top, 0), new(right, top), color);
        corners[3] = new(new(shown.Right, shown.Y, 0), new(right, bottom), color);
    }

    private float ScaleOfBorders()
    {
        if (Sprite is not { } sprite)
        {
            return 1;
        }

        var (borders, size) = (sprite.Borders, ActualSize);
        float wide = borders.X + borders.Z, high = borders.Y + borders.W;

        // Where one side is stretched as a whole, the ends of the other stay round.
        float scale = high <= 0 ? BorderScale * size.Y / sprite.Size.Y : wide <= 0 ? BorderScale * size.X / sprite.Size.X : BorderScale;
        scale = wide > 0 ? MathF.Min(scale, size.X / wide) : scale;
        return MathF.Max(0, high > 0 ? MathF.Min(scale, size.Y / high) : scale);
    }

    private Area Shown(Area area)
    {
        float fill = Math.Clamp(Fill, 0, 1), width = area.Width * fill, height = area.Height * fill;
        return FillWay switch
        {
            FillWay.FromLeft => area with { Width = width },
            FillWay.FromRight => area with { X = area.Right - width, Width = width },
            FillWay.FromBottom => area with { Height = height },
            _ => area with { Y = area.Top - height, Height = height },
        };
    }

    /// <summary>One rectangle for each quarter, bent to the hand of the clock where it ends.</summary>
    private void PaintRound(Span<Corner> corners, Area source)
    {
        var area = Rectangle;
        uint color = ShownColor.Packed;
        float fill = Math.Clamp(Fill, 0, 1) * 4;
        bool isLeft = FillWay == FillWay.CounterClockwise;
        for (int quarter = 0; quarter < 4; quarter++)
        {
            float share = Math.Clamp(fill - quarter, 0, 1);
            var target = corners.Slice(quarter * 4, 4);
            if (share <= 0)
            {
                target.Clear();
                continue;
            }

            target[0] = At(Vector2.Zero);
            target[1] = At(OnEdge(quarter));
            target[2] = At(OnEdge(quarter + MathF.Min(share, 0.5f)));
            target[3] = At(OnEdge(quarter + share));
        }

        Corner At(Vector2 point)
        {
            // From -1 to 1 about the middle.
            var share = new Vector2(isLeft ? -point.X : point.X, point.Y) / 2 + new Vector2(0.5f);
            return new(
                new(area.X + area.Width * share.X, area.Y + area.Height * share.Y, 0),
                new(source.X + source.Width * share.X, source.Top - source.Height * share.Y), color);
        }
    }

    /// <summary>Where the hand meets the edge of a square from -1 to 1, after so many quarters from the top.</summary>
    private static Vector2 OnEdge(float quarters)
    {
        var (sine, cosine) = MathF.SinCos(quarters * MathF.PI / 2);
        return new Vector2(sine, cosine) / MathF.Max(MathF.Abs(sine), MathF.Abs(cosine));
    }
}

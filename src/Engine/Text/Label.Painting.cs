using System.Numerics;

namespace Engine;

/// <summary>Draws the letters of a text: first all shadows, then all outlines, then all letters, since thick outlines would cover neighbours.</summary>
public partial class Label
{
    private const float BoldBy = 0.025f;
    private const float StrikeHeight = 0.26f;
    private const float StrikeThickness = 0.09f;

    private readonly Batch<Letter> shaped = new();
    private float typed = 1;
    private bool scrambles;

    /// <summary>Write a text letter by letter.</summary>
    /// <param name="scramble">Show other letters where the text hasn't come to yet.</param>
    public Tween TypeTo(string text, float seconds, bool scramble = false)
    {
        Text = text;
        scrambles = scramble;
        return Tween.To(this, static label => label.typed, static (label, share) => label.ShowTyped(share), 1, seconds).From(0).Ease(Ease.Linear);
    }

    /// <inheritdoc/>
    protected override void Paint(Painter painter)
    {
        float size = PlaceLetters();
        ShapeLetters(size);

        var atlas = ActualFont.Picture;
        int layers = Look.Layers;
        var corners = painter.Add(atlas, CountRectangles(layers));
        for (int layer = 0; layer < layers; layer++)
        {
            for (int i = 0; i < shaped.Count; i++)
            {
                ref readonly var piece = ref layout.Pieces[i];
                if (shaped[i].IsVisible && (piece.Icon == null || layer == layers - 1))
                {
                    Paint(shaped[i], piece, layer, ColorOf(i), corners);
                    corners = corners[4..];
                }
            }

            for (int i = 0; i < shaped.Count; i++)
            {
                if (IsStruck(i) && layer >= layers - StrikeLayers)
                {
                    PaintStrike(shaped[i], TextLayout.SizeOf(layout.Pieces[i], size), Look.Ink(layer, ColorOf(i), 1), layer == layers - 1, corners);
                    corners = corners[4..];
                }
            }
        }
    }

    private int StrikeLayers => Look.Outline > 0 ? 2 : 1;

    private void ShowTyped(float share)
    {
        typed = share;
        Rearrange();
    }

    /// <summary>Copy the letters, with all that changes them after the layout.</summary>
    private void ShapeLetters(float size)
    {
        int count = layout.Letters.Count;
        if (typed < 1)
        {
            layout.Cover((int)(typed * count), scrambles ? ActualFont : null, size);
            isArranged = false;
        }

        shaped.Clear();
        var letters = shaped.Add(count);
        layout.Letters.Items.CopyTo(letters);
        Shaping?.Invoke(letters);
        if (styles != null)
        {
            foreach (var (index, style) in styles)
            {
                if (index < count)
                {
                    style.Apply(ref letters[index]);
                }
            }
        }
    }

    private bool IsStruck(int letter) => layout.Pieces[letter].Style.IsStruck && shaped[letter].Width > 0;

    private int CountRectangles(int layers)
    {
        int count = 0;
        for (int i = 0; i < shaped.Count; i++)
        {
            count += shaped[i].IsVisible ? layout.Pieces[i].Icon == null ? layers : 1 : 0;
            count += IsStruck(i) ? StrikeLayers : 0;
        }

        return count;
    }

    private Color ColorOf(int letter)
    {
        ref readonly var piece = ref layout.Pieces[letter];
        var color = piece.Icon != null && !piece.Style.IsTinted ? Color.White.Fade(Color.A)
            : piece.Style.Color is { } own ? own.Fade(Color.A)
            : Color;
        return styles != null && styles.TryGetValue(letter, out var style) ? (color * style.Color).Fade(style.Alpha) : color;
    }

    private void Paint(in Letter letter, in Piece piece, int layer, Color color, Span<Corner> four)
    {
        if (piece.Icon is { } icon)
        {
            new Ink(color, 0, 0, 0).Fill(four, icon.Place);
            Put(letter.BottomLeft, letter.TopLeft, letter.TopRight, letter.BottomRight, four);
            return;
        }

        // Its size as it is drawn, whoever changed it: the edge shall be sharp.
        var box = piece.Glyph.Box;
        float size = MathF.Max(0.01f, Vector2.Distance(letter.BottomLeft, letter.TopLeft) / box.Height);
        var ink = Look.Ink(layer, color, 1 / size);
        (piece.Style.IsBold ? ink.Thicker(BoldBy) : ink).Fill(four, piece.Glyph.Place);
        if (Look.Gradient is { } gradient && layer == Look.Layers - 1)
        {
            float left = box.X / piece.Glyph.Advance, right = box.Right / piece.Glyph.Advance;
            float bottom = box.Y / piece.Glyph.Font.CapitalHeight, top = box.Top / piece.Glyph.Font.CapitalHeight;
            four[0].Color = (color * gradient.At(left, bottom)).Packed;
            four[1].Color = (color * gradient.At(left, top)).Packed;
            four[2].Color = (color * gradient.At(right, top)).Packed;
            four[3].Color = (color * gradient.At(right, bottom)).Packed;
        }

        var drop = new Vector2(0, -ink.Drop * size);
        Put(letter.BottomLeft + drop, letter.TopLeft + drop, letter.TopRight + drop, letter.BottomRight + drop, four);
    }

    private void PaintStrike(in Letter letter, float size, Ink ink, bool isTop, Span<Corner> four)
    {
        float half = size * (StrikeThickness / 2 + (isTop ? 0 : Look.Outline / 2)), middle = letter.Baseline + StrikeHeight * size;
        new Ink(ink.Color, 0, 0, 0).Fill(four, Sprite.White.Place);
        float left = letter.Left, right = left + letter.Width;
        Put(new(left, middle - half), new(left, middle + half), new(right, middle + half), new(right, middle - half), four);
    }

    private static void Put(Vector2 bottomLeft, Vector2 topLeft, Vector2 topRight, Vector2 bottomRight, Span<Corner> four)
    {
        four[0].Position = new(bottomLeft, 0);
        four[1].Position = new(topLeft, 0);
        four[2].Position = new(topRight, 0);
        four[3].Position = new(bottomRight, 0);
    }
}

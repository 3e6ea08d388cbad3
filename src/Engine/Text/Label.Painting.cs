using System.Numerics;

namespace Engine;

/// <summary>
/// Mesh generation. Draws all shadows, then all outlines, then all fills, so that thick outlines don't cover adjacent
/// letters.
/// </summary>
public partial class Label
{
    private const float BoldDilation = 0.025f;
    private const float StrikeHeight = 0.26f;
    private const float StrikeThickness = 0.09f;

    private readonly Batch<Letter> shaped = new();
    private float typedFraction = 1;
    private bool scrambles;

    /// <summary>Reveals a text letter by letter (typewriter effect).</summary>
    /// <param name="scramble">Shows random letters in place of those not yet revealed.</param>
    public Tween TypeTo(string text, float seconds, bool scramble = false)
    {
        Text = text;
        scrambles = scramble;
        return Tween.To(this, static label => label.typedFraction, static (label, fraction) => label.ShowTyped(fraction), 1, seconds)
            .From(0).Ease(Ease.Linear);
    }

    /// <inheritdoc/>
    protected override void Paint(Painter writer)
    {
        float size = PlaceLetters();
        ShapeLetters(size);

        var atlas = ActualFont.Picture;
        int layers = Look.Layers;
        var vertices = writer.Add(atlas, CountQuads(layers));
        for (int layer = 0; layer < layers; layer++)
        {
            for (int i = 0; i < shaped.Count; i++)
            {
                ref readonly var token = ref layout.Pieces[i];
                if (shaped[i].IsVisible && (token.Icon == null || layer == layers - 1))
                {
                    Paint(shaped[i], token, layer, ColorOf(i), vertices);
                    vertices = vertices[4..];
                }
            }

            for (int i = 0; i < shaped.Count; i++)
            {
                if (IsStruck(i) && layer >= layers - StrikeLayers)
                {
                    PaintStrike(shaped[i], TextLayout.SizeOf(layout.Pieces[i], size), Look.Ink(layer, ColorOf(i), 1), layer == layers - 1, vertices);
                    vertices = vertices[4..];
                }
            }
        }
    }

    private int StrikeLayers => Look.Outline > 0 ? 2 : 1;

    private void ShowTyped(float fraction)
    {
        typedFraction = fraction;
        InvalidateText();
    }

    /// <summary>Copies the laid-out letters and applies the typewriter effect, the modifier and the per-letter styles.</summary>
    private void ShapeLetters(float size)
    {
        int count = layout.Letters.Count;
        if (typedFraction < 1)
        {
            layout.Cover((int)(typedFraction * count), scrambles ? ActualFont : null, size);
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

    private int CountQuads(int layers)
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
        ref readonly var token = ref layout.Pieces[letter];
        var color = token.Icon != null && !token.Style.IsTinted ? Color.White.Fade(Color.A)
            : token.Style.Color is { } tagColor ? tagColor.Fade(Color.A)
            : Color;
        return styles != null && styles.TryGetValue(letter, out var style) ? (color * style.Color).Fade(style.Alpha) : color;
    }

    private void Paint(in Letter letter, in Piece token, int layer, Color color, Span<Corner> quad)
    {
        if (token.Icon is { } icon)
        {
            new Ink(color, 0, 0, 0).Fill(quad, icon.Place);
            SetPositions(letter.BottomLeft, letter.TopLeft, letter.TopRight, letter.BottomRight, quad);
            return;
        }

        // Derive the size from the final quad, so that edges stay sharp after per-letter scaling.
        var box = token.Glyph.Box;
        float size = MathF.Max(0.01f, Vector2.Distance(letter.BottomLeft, letter.TopLeft) / box.Height);
        var pass = Look.Ink(layer, color, 1 / size);
        (token.Style.IsBold ? pass.Thicker(BoldDilation) : pass).Fill(quad, token.Glyph.Place);
        if (Look.Gradient is { } gradient && layer == Look.Layers - 1)
        {
            float left = box.X / token.Glyph.Advance, right = box.Right / token.Glyph.Advance;
            float bottom = box.Y / token.Glyph.Font.CapitalHeight, top = box.Top / token.Glyph.Font.CapitalHeight;
            quad[0].Color = (color * gradient.At(left, bottom)).Packed;
            quad[1].Color = (color * gradient.At(left, top)).Packed;
            quad[2].Color = (color * gradient.At(right, top)).Packed;
            quad[3].Color = (color * gradient.At(right, bottom)).Packed;
        }

        var offset = new Vector2(0, -pass.Drop * size);
        SetPositions(letter.BottomLeft + offset, letter.TopLeft + offset, letter.TopRight + offset, letter.BottomRight + offset, quad);
    }

    private void PaintStrike(in Letter letter, float size, Ink pass, bool isTop, Span<Corner> quad)
    {
        float half = size * (StrikeThickness / 2 + (isTop ? 0 : Look.Outline / 2)), middle = letter.Baseline + StrikeHeight * size;
        new Ink(pass.Color, 0, 0, 0).Fill(quad, Sprite.White.Place);
        float left = letter.Left, right = left + letter.Width;
        SetPositions(new(left, middle - half), new(left, middle + half), new(right, middle + half), new(right, middle - half), quad);
    }

    private static void SetPositions(Vector2 bottomLeft, Vector2 topLeft, Vector2 topRight, Vector2 bottomRight, Span<Corner> quad)
    {
        quad[0].Position = new(bottomLeft, 0);
        quad[1].Position = new(topLeft, 0);
        quad[2].Position = new(topRight, 0);
        quad[3].Position = new(bottomRight, 0);
    }
}

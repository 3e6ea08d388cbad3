/*
 * Turns a label's laid-out letters into textured quads and drives the typewriter effect. Paint has
 * PlaceLetters parse, arrange and position the text; ShapeLetters then hides letters not yet typed
 * and copies the rest of the way into _shaped, where the modifier and per-letter styles alter
 * them. After that Paint reserves the quads and fills them pass by pass, letters before strike
 * bars. Index i means the same letter in _shaped and in the layout's tokens, so both must keep the
 * same count and order. The typewriter tween just changes a fraction and invalidates; the hiding
 * happens in the next paint.
 */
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

    private readonly StructList<Letter> _shaped = new(capacity: 0);
    private float _typedFraction = 1;
    private bool _scrambles;

    /// <summary>Reveals a text letter by letter (typewriter effect).</summary>
    /// <param name="scramble">Shows random letters in place of those not yet revealed.</param>
    public Tween TypeTo(string text, float seconds, bool scramble = false)
    {
        // Must come before the tween: a changed text resets _typedFraction to 1, and the tween
        // then runs it from 0 to 1.
        Text = text;
        _scrambles = scramble;
        return Tween.To(this, static label => label._typedFraction, static (label, fraction) => label.ShowTyped(fraction), 1, seconds)
            .From(0).Ease(Ease.Linear);
    }

    /// <inheritdoc/>
    protected override void Paint(QuadWriter writer)
    {
        float size = PlaceLetters();
        ShapeLetters(size);

        var atlas = ActualFont.Texture;
        int layers = TextStyle.PassCount;
        // The loops below use up this one reservation four vertices at a time, so their conditions
        // must match those in CountQuads exactly.
        var vertices = writer.Add(atlas, CountQuads(layers));
        for (int layer = 0; layer < layers; layer++)
        {
            for (int i = 0; i < _shaped.Count; i++)
            {
                ref readonly var token = ref _layout.Tokens[i];
                // An icon has no shadow or outline, so it is drawn in the last pass alone.
                if (_shaped[i].IsVisible && (token.Icon == null || layer == layers - 1))
                {
                    Paint(_shaped[i], token, layer, ColorOf(i), vertices);
                    vertices = vertices[4..];
                }
            }

            for (int i = 0; i < _shaped.Count; i++)
            {
                if (IsStruck(i) && layer >= layers - StrikeLayers)
                {
                    // PaintStrike reads just the colour of this pass, so the scale of 1 has no
                    // effect on the bar.
                    PaintStrike(_shaped[i], TextLayout.SizeOf(_layout.Tokens[i], size), TextStyle.GetPass(layer, ColorOf(i), 1), layer == layers - 1, vertices);
                    vertices = vertices[4..];
                }
            }
        }
    }

    private int StrikeLayers => TextStyle.Outline > 0 ? 2 : 1;

    private void ShowTyped(float fraction)
    {
        _typedFraction = fraction;
        InvalidateText();
    }

    /// <summary>Copies the laid-out letters and applies the typewriter effect, the modifier and the per-letter styles.</summary>
    private void ShapeLetters(float size)
    {
        int count = _layout.Letters.Count;
        if (_typedFraction < 1)
        {
            // Rounds down: with 10 letters and a fraction of 0.37, the first 3 stay.
            _layout.HideFrom((int)(_typedFraction * count), _scrambles ? ActualFont : null, size);
            // Hiding changes the layout's own letters and glyphs, so the next placement must
            // arrange them afresh.
            _isArranged = false;
        }

        _shaped.Clear();
        var letters = _shaped.Add(count);
        _layout.Letters.Items.CopyTo(letters);
        // The modifier works on the copy, so its changes don't pile up from one rebuild to the
        // next. Styles follow and turn or scale about the centre it leaves.
        _letterModifier?.Invoke(letters);
        if (_styles != null)
        {
            foreach (var (index, style) in _styles)
            {
                // Styles outlive the text they were set for, so an index may lie beyond a shorter
                // one.
                if (index < count)
                {
                    style.Apply(ref letters[index]);
                }
            }
        }
    }

    /// <summary>
    /// Tests the width rather than visibility, so that the bar also covers spaces; a line break has
    /// no width and gets none.
    /// </summary>
    private bool IsStruck(int letter) => _layout.Tokens[letter].Style.IsStrikethrough && _shaped[letter].Width > 0;

    private int CountQuads(int layers)
    {
        int count = 0;
        for (int i = 0; i < _shaped.Count; i++)
        {
            // With three passes and an outline, a struck glyph takes 3 + 2 = 5 quads, but an icon
            // without a bar takes 1.
            count += _shaped[i].IsVisible ? _layout.Tokens[i].Icon == null ? layers : 1 : 0;
            count += IsStruck(i) ? StrikeLayers : 0;
        }

        return count;
    }

    private Color ColorOf(int letter)
    {
        ref readonly var token = ref _layout.Tokens[letter];
        // An untinted icon keeps its own colours and takes just the label's alpha. Otherwise a
        // colour tag wins over the label's colour.
        var color = token.Icon != null && !token.Style.IsTinted ? Color.White.Fade(Color.A)
            : token.Style.Color is { } tagColor ? tagColor.Fade(Color.A)
            : Color;
        return _styles != null && _styles.TryGetValue(letter, out var style) ? (color * style.Color).Fade(style.Alpha) : color;
    }

    private void Paint(in Letter letter, in TextToken token, int layer, Color color, Span<Vertex> quad)
    {
        if (token.Icon is { } icon)
        {
            new TextPass(color, 0, 0, 0).Fill(quad, icon.SourceRect);
            var part = icon.VisiblePart;
            SetPositions(letter.At(part.X, part.Y), letter.At(part.X, part.Top), letter.At(part.Right, part.Top), letter.At(part.Right, part.Y), quad);
            return;
        }

        // Derive the size from the final quad, so that edges stay sharp after per-letter scaling.
        var box = token.Glyph.Bounds;
        // An edge of 48 units on bounds 1.2 ems high gives a size of 40. The minimum keeps 1 /
        // size finite when a letter is scaled to nothing.
        float size = MathF.Max(0.01f, Vector2.Distance(letter.BottomLeft, letter.TopLeft) / box.Height);
        var pass = TextStyle.GetPass(layer, color, 1 / size);
        (token.Style.IsBold ? pass.Dilate(BoldDilation) : pass).Fill(quad, token.Glyph.AtlasRect);
        if (TextStyle.Gradient is { } gradient && layer == TextStyle.PassCount - 1)
        {
            // The gradient spans the advance and the height from baseline to capitals, not the
            // padded quad. Corners can thus fall outside 0 to 1: an edge at -0.1 ems with an
            // advance of 0.5 gives -0.2.
            float left = box.X / token.Glyph.Advance;
            float right = box.Right / token.Glyph.Advance;
            float bottom = box.Y / token.Glyph.Font.CapHeight;
            float top = box.Top / token.Glyph.Font.CapHeight;
            quad[0].Color = (color * gradient.At(left, bottom)).Packed;
            quad[1].Color = (color * gradient.At(left, top)).Packed;
            quad[2].Color = (color * gradient.At(right, top)).Packed;
            quad[3].Color = (color * gradient.At(right, bottom)).Packed;
        }

        // The offset is in ems, and y points up, so a positive one moves the quad down.
        var offset = new Vector2(0, -pass.ShadowOffset * size);
        SetPositions(letter.BottomLeft + offset, letter.TopLeft + offset, letter.TopRight + offset, letter.BottomRight + offset, quad);
    }

    private void PaintStrike(in Letter letter, float size, TextPass pass, bool isTop, Span<Vertex> quad)
    {
        // At size 40 the top bar is 3.6 units high (half is 1.8), centred 10.4 above the baseline.
        // Lower passes add half the outline on either side, so they show around it.
        float half = size * (StrikeThickness / 2 + (isTop ? 0 : TextStyle.Outline / 2));
        float middle = letter.Baseline + StrikeHeight * size;
        new TextPass(pass.Color, 0, 0, 0).Fill(quad, Sprite.White.SourceRect);
        float left = letter.Left;
        float right = left + letter.Width;
        SetPositions(new(left, middle - half), new(left, middle + half), new(right, middle + half), new(right, middle - half), quad);
    }

    private static void SetPositions(Vector2 bottomLeft, Vector2 topLeft, Vector2 topRight, Vector2 bottomRight, Span<Vertex> quad)
    {
        quad[0].Position = new(bottomLeft, 0);
        quad[1].Position = new(topLeft, 0);
        quad[2].Position = new(topRight, 0);
        quad[3].Position = new(bottomRight, 0);
    }
}

/*
 * Projects corners from space to the screen and writes them as records ready to be filled. A quad
 * that is linear and wholly in front of the camera becomes one record; anything else, model
 * triangles included, is cut at the near plane and fanned into triangles. Both ways end in the
 * private Add, which drops what can't be seen and then sets outline, values, colour and texture in
 * that order, since later steps read what earlier ones wrote. Each batch has its own projector,
 * which must be passed by reference, because End and Tiles advance inside it.
 */
using System.Numerics;

namespace Engine;

/// <summary>Converts sprites, glyphs and the triangles of textured models to <see cref="ScreenQuad"/>.</summary>
internal unsafe struct QuadProjector
{
    /// <summary>The near plane cuts a quad into five corners at most, or three triangles: less than one for each vertex.</summary>
    public const int MaxPerVertex = 1;

    /// <summary>Positions are rounded to this part of a pixel, so that neighbouring quads meet exactly.</summary>
    private const float StepsPerPixel = 256;

    /// <summary>Texture pixels per screen pixel from which a smaller copy of the texture is used.</summary>
    private const float FirstShrink = 1.4142f, SecondShrink = 2.8284f;

    /// <summary>A smaller difference in distance, as rounding leaves it in a quad that faces the camera, is ignored.</summary>
    private const float MinPerspective = 1e-4f;

    /// <summary>The tiles that the written quads may cover.</summary>
    public TileRange Tiles = TileRange.None;

    private readonly Matrix4x4 _toClip;
    private readonly Vector2 _scale, _offset;
    private readonly SoftwareTexture _texture;
    private readonly PixelBounds _clip;
    private readonly float _glyphScale;
    private ScreenQuadFeatures _features;
    /// <summary>
    /// Taken from the first vertex of each quad. In a projector that receives only model triangles
    /// both stay 0, so SetTexture doesn't treat those as glyphs.
    /// </summary>
    private float _glyphThreshold, _glyphSharpness;

    /// <param name="target">Has room for all of the batch.</param>
    public QuadProjector(in DrawBatch batch, in DrawCommand command, in RenderView view, ScreenQuad* target)
    {
        _toClip = view.ViewProjection;
        _scale = batch.Size / 2;
        // Pixel centres are whole numbers, so with a width of 800 the clip positions -1, 0 and 1
        // become -0.5, 399.5 and 799.5.
        _offset = _scale - new Vector2(0.5f);
        _texture = batch.Texture!;
        _clip = batch.Clip;
        _features = (command.Additive ? ScreenQuadFeatures.IsAdditive : 0) | (view.HasDepth ? ScreenQuadFeatures.HasDepth : 0);
        // These three elements produce clip-space Y, so their length times half the height is the
        // pixels per unit of length at distance 1. SetTexture divides by the real distance.
        _glyphScale = _scale.Y * new Vector3(_toClip.M12, _toClip.M22, _toClip.M32).Length();
        End = target;
    }

    /// <summary>Where the next quad will be written.</summary>
    public ScreenQuad* End { get; private set; }

    public void Add(ReadOnlySpan<Vertex> vertices)
    {
        Span<QuadCorner> corners = stackalloc QuadCorner[4];
        for (; vertices.Length >= 4; vertices = vertices[4..])
        {
            if (IsInvisible(vertices))
            {
                continue;
            }

            bool isInFront = true;
            for (int i = 0; i < 4; i++)
            {
                corners[i] = new(Vector4.Transform(vertices[i].Position, _toClip), vertices[i].TexCoord, PackedColors.Unpack(vertices[i].Color));
                isInFront &= corners[i].NearDistance > 0;
            }

            _glyphThreshold = vertices[0].SdfThreshold;
            _glyphSharpness = vertices[0].SdfGradient > 0 ? _glyphScale / vertices[0].SdfGradient : 0;
            if (isInFront && IsLinear(corners))
            {
                Add(corners[0], corners[1], corners[2], corners[3]);
            }
            else
            {
                AddVisiblePart(corners);
            }
        }
    }

    /// <summary>Adds a part of a model.</summary>
    public void Add(ReadOnlySpan<QuadCorner> triangle, ScreenQuadFeatures features)
    {
        // Replaces the constructor's choice, so the command's additive flag counts only if the
        // caller passes it. IsTiled also makes the private Add drop triangles that face away.
        _features = features | ScreenQuadFeatures.HasDepth | ScreenQuadFeatures.IsTiled;
        AddVisiblePart(triangle);
    }

    /// <summary>
    /// Colours are premultiplied, so four zeros add neither light nor cover.
    /// </summary>
    private static bool IsInvisible(ReadOnlySpan<Vertex> vertices) =>
        (vertices[0].Color | vertices[1].Color | vertices[2].Color | vertices[3].Color) == 0;

    /// <summary>True if three corners tell everything about the fourth.</summary>
    private static bool IsLinear(ReadOnlySpan<QuadCorner> corners)
    {
        // In a parallelogram a - b + c - d is zero. Testing before the division by W keeps that
        // true for a tilted quad, whose steps from a, b and c then fit d too. Colours go up to
        // 255: being one off in all four channels gives 4 and passes, two off in two channels
        // gives 8 and fails.
        var position = corners[0].Position - corners[1].Position + corners[2].Position - corners[3].Position;
        var texCoord = corners[0].TexCoord - corners[1].TexCoord + corners[2].TexCoord - corners[3].TexCoord;
        var color = corners[0].Color - corners[1].Color + corners[2].Color - corners[3].Color;
        float tolerance = 1e-4f * corners[0].Position.W;
        return position.LengthSquared() < tolerance * tolerance && texCoord.LengthSquared() < 0.01f && color.LengthSquared() < 8;
    }

    /// <summary>Cuts off what is in front of the near plane, and adds the rest as triangles.</summary>
    private void AddVisiblePart(ReadOnlySpan<QuadCorner> corners)
    {
        Span<QuadCorner> visible = stackalloc QuadCorner[6];
        int count = QuadCorner.Cut(corners, visible);
        // Four visible corners give the triangles 0-1-2 and 0-2-3; fewer than three give nothing.
        // The last corner is passed twice, which is how a ScreenQuad holds a triangle.
        for (int i = 2; i < count; i++)
        {
            Add(visible[0], visible[i - 1], visible[i], visible[i]);
        }
    }

    /// <summary>
    /// The steps come from a, b and c alone; d only adds to the outline, bounds and texture range.
    /// It must therefore follow from the other three or repeat c.
    /// </summary>
    private void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d)
    {
        var (x, y) = (new Vector4(ToX(a), ToX(b), ToX(c), ToX(d)), new Vector4(ToY(a), ToY(b), ToY(c), ToY(d)));
        float area = (x.Y - x.X) * (y.Z - y.X) - (x.Z - x.X) * (y.Y - y.X);
        var bounds = PixelBounds.Inside(new(MinOf(x), MinOf(y)), new(-MinOf(-x), -MinOf(-y)), _clip);
        bool isBackOfModel = area < 0 && (_features & ScreenQuadFeatures.IsTiled) != 0;
        // Returning before End moves means that a dropped quad takes no room. An area of 0 must
        // stop here, as the steps divide by it.
        if (area == 0 || isBackOfModel || bounds.IsEmpty)
        {
            return;
        }

        Tiles.Include(bounds.Tiles);
        // The slot isn't cleared, so fields that belong to a flag, such as Color to HasGradient,
        // mean something only when that flag is set.
        ref var quad = ref *End++;
        quad.Bounds = bounds;
        quad.Features = _features | (IsRectangle(x, y) ? ScreenQuadFeatures.IsRectangle : 0);
        (quad.X, quad.Y) = area > 0 ? (x, y) : (Reverse(x), Reverse(y));
        // Corners in their given order go with the signed area, so the slopes are right for either
        // winding. Reversing keeps a first, where Values starts.
        SetValues(ref quad, a, b, c, new((x.Y - x.X) / area, (y.Y - y.X) / area, (x.Z - x.X) / area, (y.Z - y.X) / area));
        SetTexture(ref quad, Vector2.Min(Vector2.Min(a.TexCoord, b.TexCoord), Vector2.Min(c.TexCoord, d.TexCoord)),
            Vector2.Max(Vector2.Max(a.TexCoord, b.TexCoord), Vector2.Max(c.TexCoord, d.TexCoord)), a.Position.W);
    }

    private static void SetValues(ref ScreenQuad quad, in QuadCorner a, in QuadCorner b, in QuadCorner c, in Steps steps)
    {
        // Texture coordinates aren't linear on screen in perspective, but their products with
        // nearness are. With a at distance 2 and b at 4, b's nearness is 0.5 and its coordinate 10
        // is stored as 5; dividing by nearness restores 10.
        float nearnessB = a.Position.W / b.Position.W, nearnessC = a.Position.W / c.Position.W;
        if (MathF.Abs(nearnessB - 1) + MathF.Abs(nearnessC - 1) < MinPerspective)
        {
            (nearnessB, nearnessC) = (1, 1);
        }
        else
        {
            quad.Features |= ScreenQuadFeatures.IsInPerspective;
        }

        quad.Values = ValuesOf(a, 1);
        (quad.ValuesPerX, quad.ValuesPerY) = steps.Of(ValuesOf(b, nearnessB) - quad.Values, ValuesOf(c, nearnessC) - quad.Values);
        SetColor(ref quad, a.Color, b.Color * nearnessB, c.Color * nearnessC, steps);
    }

    private static void SetColor(ref ScreenQuad quad, Vector4 a, Vector4 b, Vector4 c, in Steps steps)
    {
        quad.OnlyColor = PackedColors.Pack(a);
        if (a != b || a != c)
        {
            quad.Features |= ScreenQuadFeatures.HasGradient;
            quad.Color = a;
            (quad.ColorPerX, quad.ColorPerY) = steps.Of(b - a, c - a);
        }
    }

    /// <param name="distance">Of the first corner.</param>
    private void SetTexture(ref ScreenQuad quad, Vector2 min, Vector2 max, float distance)
    {
        var sheet = _texture.SheetAt(min.Y, out int firstRow);
        float density = DensityOf(quad);
        // A density of 2 picks level 1 at half size, and 3 picks level 2 at a quarter, unless the
        // sheet ends sooner.
        int level = Math.Min(sheet.LastLevel, density < FirstShrink ? 0 : density < SecondShrink ? 1 : 2);
        float scale = 1f / (1 << level);
        quad.Texels = sheet.LevelAt(level);
        quad.TexelsPerRow = sheet.Width >> level;

        // The filter blends the texels around a point; a texel's centre is at a half.
        var offset = new Vector2(-0.5f, -0.5f - firstRow * scale);
        // The filter also reads the next texel, so the limit stays just below the last index: a
        // width of 64 gives 62.99, which reads columns 62 and 63.
        var last = Vector2.Max(new Vector2(quad.TexelsPerRow, sheet.Height >> level) - new Vector2(1.01f), Vector2.Zero);
        bool isTiled = (_features & ScreenQuadFeatures.IsTiled) != 0;
        quad.MinTexCoord = isTiled ? Vector2.Zero : Vector2.Clamp(min * scale + offset, Vector2.Zero, last);
        quad.MaxTexCoord = isTiled ? last : Vector2.Clamp(max * scale + offset, Vector2.Zero, last);
        // Comes after DensityOf, which needs coordinates in full-size texture pixels. At half
        // size, nearness 1 and first row 0, a coordinate of 10 becomes 10 * 0.5 - 0.5 = 4.5.
        quad.Values = Sample(quad.Values, scale, offset);
        quad.ValuesPerX = Sample(quad.ValuesPerX, scale, offset);
        quad.ValuesPerY = Sample(quad.ValuesPerY, scale, offset);
        if (_glyphSharpness > 0)
        {
            quad.Features |= ScreenQuadFeatures.IsGlyph | ScreenQuadFeatures.IsTextured;
            (quad.GlyphThreshold, quad.GlyphSharpness) = (_glyphThreshold * 255, _glyphSharpness / distance);
        }
        else if (FindOnlyTexel(quad) is { } color)
        {
            quad.OnlyColor = PackedColors.Pack(PackedColors.Unpack(quad.OnlyColor) * color);
            (quad.Color, quad.ColorPerX, quad.ColorPerY) = (quad.Color * color, quad.ColorPerX * color, quad.ColorPerY * color);
        }
        else
        {
            quad.Features |= ScreenQuadFeatures.IsTextured;
        }
    }

    /// <summary>The texture's pixels per screen pixel, in the direction where there are most.</summary>
    private static float DensityOf(in ScreenQuad quad)
    {
        float x = (quad.X.Y + quad.X.Z - 2 * quad.X.X) / 3, y = (quad.Y.Y + quad.Y.Z - 2 * quad.Y.X) / 3; // from the first corner to the middle
        // A coordinate is a product divided by nearness, so its slope follows the quotient rule:
        // (the product's change - coordinate * nearness's change) / nearness.
        var center = quad.Values + quad.ValuesPerX * x + quad.ValuesPerY * y;
        var texCoord = new Vector4(0, 0, center.Z, center.W) / center.Y;
        var perX = Vector4.Abs(quad.ValuesPerX - texCoord * quad.ValuesPerX.Y);
        var perY = Vector4.Abs(quad.ValuesPerY - texCoord * quad.ValuesPerY.Y);
        return MathF.Max(MathF.Max(perX.Z, perX.W), MathF.Max(perY.Z, perY.W)) / center.Y;
    }

    /// <summary>Solid fills show a few texels that are all alike.</summary>
    private static Vector4? FindOnlyTexel(in ScreenQuad quad)
    {
        var size = quad.MaxTexCoord - quad.MinTexCoord;
        if (size.X > 2 || size.Y > 2)
        {
            return null;
        }

        uint color = quad.Texels[(int)quad.MinTexCoord.Y * quad.TexelsPerRow + (int)quad.MinTexCoord.X];
        // Goes one row and one column past the range, because the filter blends those in too.
        for (int row = (int)quad.MinTexCoord.Y; row <= (int)quad.MaxTexCoord.Y + 1; row++)
        {
            for (int column = (int)quad.MinTexCoord.X; column <= (int)quad.MaxTexCoord.X + 1; column++)
            {
                if (quad.Texels[row * quad.TexelsPerRow + column] != color)
                {
                    return null;
                }
            }
        }

        return PackedColors.Unpack(color) / 255;
    }

    /// <summary>
    /// Exact comparison works because positions are rounded. A triangle that repeats c could pass
    /// only if a and b coincided, and its area would then be 0.
    /// </summary>
    private static bool IsRectangle(Vector4 x, Vector4 y) =>
        (x.X == x.Y && y.Y == y.Z && x.Z == x.W && y.W == y.X) || (y.X == y.Y && x.Y == x.Z && y.Z == y.W && x.W == x.X);

    private static float MinOf(Vector4 values) => MathF.Min(MathF.Min(values.X, values.Y), MathF.Min(values.Z, values.W));

    private static Vector4 Reverse(Vector4 corners) => new(corners.X, corners.W, corners.Z, corners.Y);

    /// <summary>
    /// Depth isn't multiplied by nearness, because Z / W is already linear on screen.
    /// </summary>
    private static Vector4 ValuesOf(in QuadCorner corner, float nearness) =>
        new(corner.Position.Z / corner.Position.W * 0.5f + 0.5f, nearness, corner.TexCoord.X * nearness, corner.TexCoord.Y * nearness);

    /// <summary>Converts texture coordinates to a smaller copy.</summary>
    private static Vector4 Sample(Vector4 values, float scale, Vector2 offset) =>
        new(values.X, values.Y, values.Z * scale + offset.X * values.Y, values.W * scale + offset.Y * values.Y);

    private readonly float ToX(in QuadCorner corner) => Round(corner.Position.X / corner.Position.W * _scale.X + _offset.X);

    private readonly float ToY(in QuadCorner corner) => Round(corner.Position.Y / corner.Position.W * _scale.Y + _offset.Y);

    private static float Round(float position) => MathF.Floor(position * StepsPerPixel + 0.5f) / StepsPerPixel;

    /// <summary>Finds how much a value changes per pixel from its changes along two edges.</summary>
    private readonly record struct Steps(float FirstX, float FirstY, float SecondX, float SecondY)
    {
        /// <summary>
        /// With a at (0, 0), b at (10, 0) and c at (10, 10) the area is 100. A value that grows by
        /// 5 towards both b and c changes by 5 * 0.1 - 5 * 0 = 0.5 per pixel in X, and by 5 * 0.1 -
        /// 5 * 0.1 = 0 in Y.
        /// </summary>
        public (Vector4 PerX, Vector4 PerY) Of(Vector4 first, Vector4 second) => (first * SecondY - second * FirstY, second * FirstX - first * SecondX);
    }
}

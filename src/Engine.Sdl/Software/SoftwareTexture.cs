namespace Engine;

/// <summary>The texels of a <see cref="Texture"/> where the drawing threads can read them.</summary>
internal sealed unsafe class SoftwareTexture
{
    private readonly TexelSheet _sheet;

    /// <summary>Only the atlas has it, below <see cref="_sheet"/>.</summary>
    private readonly TexelSheet? _glyphs;

    public SoftwareTexture(Texture texture, ParallelWork work)
    {
        int lastLevel = Mipmaps.LastLevel(texture);
        if (texture.FixedRows is { } image)
        {
            fixed (uint* texels = image.GetPixels()) // native memory, which doesn't move
            {
                _sheet = new(texture.Width, texture.FirstGlyphRow, lastLevel, texels);
            }
        }
        else
        {
            _sheet = new(texture.Width, texture.FirstGlyphRow, lastLevel);
            texture.Pixels.CopyTo(new Span<uint>(_sheet.LevelAt(0), texture.Pixels.Length));
        }

        work.Run((_sheet.Height + Mipmaps.BandRows - 1) / Mipmaps.BandRows, band =>
            _sheet.Shrink(band * Mipmaps.BandRows, Math.Min(Mipmaps.BandRows, _sheet.Height - band * Mipmaps.BandRows)));
        if (texture.GlyphRows.Length > 0)
        {
            _glyphs = new(texture.Width, texture.Height - texture.FirstGlyphRow, lastLevel);
        }
    }

    /// <summary>For the stage that draws the texture.</summary>
    public uint* Target => _sheet.LevelAt(0);

    /// <summary>The part of the texture that contains a row, and the part's first row.</summary>
    public TexelSheet SheetAt(float row, out int firstRow)
    {
        bool isGlyph = _glyphs != null && row >= _sheet.Height;
        firstRow = isGlyph ? _sheet.Height : 0;
        return isGlyph ? _glyphs! : _sheet;
    }

    /// <summary>Copies the glyphs that are new.</summary>
    public void Update(Texture texture)
    {
        if (_glyphs == null)
        {
            return;
        }

        var (top, bottom) = texture.TakeChangedRows();
        top = (top - texture.FirstGlyphRow) / Mipmaps.BandRows * Mipmaps.BandRows;
        bottom -= texture.FirstGlyphRow;
        for (; top < bottom; top += Mipmaps.BandRows)
        {
            int rows = Math.Min(Mipmaps.BandRows, _glyphs.Height - top);
            texture.ReadGlyphs(texture.FirstGlyphRow + top, new Span<uint>(_glyphs.LevelAt(0) + top * texture.Width, rows * texture.Width));
            _glyphs.Shrink(top, rows);
        }
    }
}

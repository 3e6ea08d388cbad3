/*
 * Creates an OpenGL texture and keeps it in step with the pixels of a Texture. The first Upload
 * allocates the storage and sends the fixed rows and all glyph rows; later calls send only the
 * glyph bands that changed. Both routes end in UploadBand, which shrinks each band on the
 * processor to fill the mip levels. The calls act on the bound texture, so Bind must come before
 * Upload.
 */
using System.Buffers;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The GPU copy of a <see cref="Texture"/>.</summary>
internal sealed class GlTexture : GlResource
{
    private readonly GL _gl;
    private bool _isAllocated;

    public GlTexture(GlContext graphics, Texture texture)
        : base(graphics)
    {
        _gl = graphics.Gl;
        Id = _gl.GenTexture();
        Bind();
        var wrap = texture.IsRenderTarget ? GLEnum.ClampToEdge : GLEnum.Repeat;
        Set(TextureParameterName.TextureMinFilter, texture.HasMipmaps ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        // The mipmap filter needs each level up to this one to exist, so Allocate loops to the
        // same LastLevel.
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, Mipmaps.LastLevel(texture));
    }

    public uint Id { get; }

    public void Bind() => _gl.BindTexture(TextureTarget.Texture2D, Id);

    /// <summary>Uploads the rows that have changed. This texture must be bound.</summary>
    public void Upload(Texture texture)
    {
        var (top, bottom) = texture.TakeChangedRows();
        if (!_isAllocated)
        {
            Allocate(texture);
            // The first upload replaces the reported range with all glyph rows, because new
            // storage has undefined contents.
            top = texture.FirstGlyphRow;
            bottom = texture.Height;
            using var fixedRows = texture.FixedRows;
            UploadRows(texture, fixedRows == null ? texture.Pixels : fixedRows.GetPixels());
        }

        // Whole bands, so that the smaller mip levels get all the rows they average.
        for (int row = top - (top - texture.FirstGlyphRow) % Mipmaps.BandRows; top < bottom && row < bottom; row += Mipmaps.BandRows)
        {
            // Bands are counted from FirstGlyphRow: if that is 100 and top is 120, the loop starts
            // at 120 - 20 % 16 = 116.
            UploadGlyphBand(texture, row);
        }
    }

    public override void Delete() => _gl.DeleteTexture(Id);

    private unsafe void Allocate(Texture texture)
    {
        _isAllocated = true;
        for (int level = 0; level <= Mipmaps.LastLevel(texture); level++)
        {
            // Null reserves storage without filling it. With last level 2, a 64 x 32 texture gets
            // 64 x 32, 32 x 16 and 16 x 8.
            _gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)(texture.Width >> level), (uint)(texture.Height >> level), 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
    }

    private void UploadRows(Texture texture, ReadOnlySpan<uint> pixels)
    {
        for (int top = 0, band = Mipmaps.BandRows * texture.Width; !pixels.IsEmpty; top += Mipmaps.BandRows)
        {
            int length = Math.Min(band, pixels.Length);
            UploadBand(texture, pixels[..length], top);
            pixels = pixels[length..];
        }
    }

    private void UploadGlyphBand(Texture texture, int top)
    {
        // The last band may be short: height 1000 and top 992 leave 8 rows.
        int length = Math.Min(Mipmaps.BandRows, texture.Height - top) * texture.Width;
        uint[] buffer = ArrayPool<uint>.Shared.Rent(length);
        // The rented array may be longer than requested, and UploadBand derives its row count from
        // the span's length.
        var pixels = buffer.AsSpan(0, length);
        texture.ReadGlyphs(top, pixels);
        UploadBand(texture, pixels, top);
        ArrayPool<uint>.Shared.Return(buffer);
    }

    private void UploadBand(Texture texture, ReadOnlySpan<uint> pixels, int top)
    {
        int width = texture.Width;
        int rows = pixels.Length / width;
        uint[] smaller = ArrayPool<uint>.Shared.Rent(pixels.Length / 4);
        // A 256 x 16 band at row 32 becomes 128 x 8 at row 16, then 64 x 4 at row 8. A short band
        // stops once no rows are left.
        for (int level = 0; level <= Mipmaps.LastLevel(texture) && rows > 0; level++)
        {
            _gl.TexSubImage2D(TextureTarget.Texture2D, level, 0, top >> level, (uint)width, (uint)rows, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            // From the second pass on, source and target are the same array.
            Mipmaps.Shrink(pixels, width, rows, smaller);
            pixels = smaller;
            width = width / 2;
            rows = rows / 2;
        }

        ArrayPool<uint>.Shared.Return(smaller);
    }

    private void Set(TextureParameterName name, GLEnum value) => _gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}

using System.Buffers;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The GPU copy of a <see cref="Texture"/>.</summary>
internal sealed class GlTexture : GlResource
{
    /// <summary>Higher mip levels would blend neighbouring sprites of an atlas.</summary>
    private const int MaxMipLevel = 2;

    /// <summary>Rows per upload; a multiple of the rows that one texel of the smallest mip level covers.</summary>
    private const int BandRows = 16;

    private readonly GL _gl;
    private bool _isAllocated;

    public GlTexture(GlContext graphics, Texture texture)
        : base(graphics)
    {
        _gl = graphics.Gl;
        Id = _gl.GenTexture();
        Bind();
        var wrap = texture.IsRenderTarget ? GLEnum.ClampToEdge : GLEnum.Repeat;
        Set(TextureParameterName.TextureMinFilter, !texture.HasMipmaps ? GLEnum.Linear
            : graphics.IsHardwareAccelerated ? GLEnum.LinearMipmapLinear
            : GLEnum.LinearMipmapNearest); // in software, reading two mip levels takes a third longer
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, LastMipLevel(texture));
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
            top = texture.FirstGlyphRow;
            bottom = texture.Height;
            using var fixedRows = texture.FixedRows;
            UploadRows(texture, fixedRows == null ? texture.Pixels : fixedRows.GetPixels());
        }

        // Whole bands, so that the smaller mip levels get all the rows they average.
        for (int row = top - (top - texture.FirstGlyphRow) % BandRows; top < bottom && row < bottom; row += BandRows)
        {
            UploadGlyphBand(texture, row);
        }
    }

    public override void Delete() => _gl.DeleteTexture(Id);

    private static int LastMipLevel(Texture texture) =>
        texture.HasMipmaps ? Math.Min(MaxMipLevel, int.Log2(Math.Min(texture.Width, texture.Height))) : 0;

    /// <summary>Averages blocks of 2 x 2 pixels. The target may be the source itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Downsample(ReadOnlySpan<uint> source, int width, int rows, Span<uint> target)
    {
        const uint Mask = 0x00FF00FF, Rounding = 0x00020002;
        for (int y = 0, next = 0; y + 1 < rows; y += 2)
        {
            for (int i = y * width, end = i + width - 1; i < end; i += 2)
            {
                uint a = source[i];
                uint b = source[i + 1];
                uint c = source[i + width];
                uint d = source[i + width + 1];
                uint redBlue = (a & Mask) + (b & Mask) + (c & Mask) + (d & Mask) + Rounding;
                uint greenAlpha = (a >> 8 & Mask) + (b >> 8 & Mask) + (c >> 8 & Mask) + (d >> 8 & Mask) + Rounding;
                target[next++] = (redBlue >> 2 & Mask) | (greenAlpha >> 2 & Mask) << 8;
            }
        }
    }

    private unsafe void Allocate(Texture texture)
    {
        _isAllocated = true;
        for (int level = 0; level <= LastMipLevel(texture); level++)
        {
            _gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)(texture.Width >> level), (uint)(texture.Height >> level), 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
    }

    private void UploadRows(Texture texture, ReadOnlySpan<uint> pixels)
    {
        for (int top = 0, band = BandRows * texture.Width; !pixels.IsEmpty; top += BandRows)
        {
            int length = Math.Min(band, pixels.Length);
            UploadBand(texture, pixels[..length], top);
            pixels = pixels[length..];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void UploadGlyphBand(Texture texture, int top)
    {
        var values = texture.GlyphRows.AsSpan((top - texture.FirstGlyphRow) * texture.Width, Math.Min(BandRows, texture.Height - top) * texture.Width);
        uint[] pixels = ArrayPool<uint>.Shared.Rent(values.Length);
        for (int i = 0; i < values.Length; i++)
        {
            pixels[i] = values[i] * 0x01010101u;
        }

        UploadBand(texture, pixels.AsSpan(0, values.Length), top);
        ArrayPool<uint>.Shared.Return(pixels);
    }

    /// <summary>Mip levels are computed here because OpenGL can only regenerate them whole, which would stall a frame for every new glyph.</summary>
    private void UploadBand(Texture texture, ReadOnlySpan<uint> pixels, int top)
    {
        int width = texture.Width;
        int rows = pixels.Length / width;
        uint[] smaller = ArrayPool<uint>.Shared.Rent(pixels.Length / 4);
        for (int level = 0; level <= LastMipLevel(texture) && rows > 0; level++)
        {
            _gl.TexSubImage2D(TextureTarget.Texture2D, level, 0, top >> level, (uint)width, (uint)rows, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            Downsample(pixels, width, rows, smaller);
            pixels = smaller;
            width = width / 2;
            rows = rows / 2;
        }

        ArrayPool<uint>.Shared.Return(smaller);
    }

    private void Set(TextureParameterName name, GLEnum value) => _gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}

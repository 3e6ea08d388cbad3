using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A large PNG file, decoded in the background into native memory, which returns to the system as soon as it is disposed.</summary>
public sealed unsafe class DecodedImage : IDisposable
{
    private readonly Task _decoding;
    private readonly int _length;
    private uint* _pixels;

    internal DecodedImage(string path, int width, int height)
    {
        _length = width * height;
        _pixels = (uint*)NativeMemory.Alloc((nuint)_length, sizeof(uint));
        _decoding = Task.Run(() => PngFile.Read(path, _pixels));
    }

    /// <summary>Blocks until the image is decoded. Empty once disposed.</summary>
    /// <exception cref="InvalidDataException">The file is corrupt.</exception>
    public ReadOnlySpan<uint> GetPixels()
    {
        _decoding.GetAwaiter().GetResult();
        return _pixels == null ? [] : new(_pixels, _length);
    }

    public void Dispose()
    {
        Task.WaitAny(_decoding); // unlike Wait, does not throw the decoder's exception
        NativeMemory.Free(_pixels);
        _pixels = null;
    }
}

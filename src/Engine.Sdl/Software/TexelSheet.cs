using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Rows of texels, top row first, and copies of half and a quarter of the size.</summary>
/// <param name="texels">Existing rows to use, or null to allocate them.</param>
internal sealed unsafe class TexelSheet(int width, int height, int lastLevel, uint* texels = null)
{
    private readonly uint* _owned = Allocate(width, height, texels == null ? 0 : 1, lastLevel);

    public int Width => width;

    public int Height => height;

    public int LastLevel => lastLevel;

    ~TexelSheet() => NativeMemory.Free(_owned);

    /// <summary>The texels of a level; see <see cref="Mipmaps"/>.</summary>
    public uint* LevelAt(int level)
    {
        if (texels != null && level == 0)
        {
            return texels;
        }

        uint* found = _owned;
        for (int i = texels == null ? 0 : 1; i < level; i++)
        {
            found += SizeOf(width, height, i);
        }

        return found;
    }

    /// <summary>Updates the smaller copies of up to <see cref="Mipmaps.BandRows"/> rows.</summary>
    public void Shrink(int top, int rows)
    {
        for (int level = 0; level < lastLevel; level++)
        {
            int levelWidth = width >> level, levelRows = rows >> level;
            var source = new ReadOnlySpan<uint>(LevelAt(level) + (top >> level) * levelWidth, levelWidth * levelRows);
            Mipmaps.Shrink(source, levelWidth, levelRows, new Span<uint>(LevelAt(level + 1) + (top >> level + 1) * (width >> level + 1), source.Length / 4));
        }
    }

    private static int SizeOf(int width, int height, int level) => (width >> level) * (height >> level);

    private static uint* Allocate(int width, int height, int firstLevel, int lastLevel)
    {
        int size = width + 2; // the filter also reads the texels on the right and below, even if they count nothing
        for (int level = firstLevel; level <= lastLevel; level++)
        {
            size += SizeOf(width, height, level);
        }

        return (uint*)NativeMemory.AllocZeroed((nuint)size, sizeof(uint));
    }
}

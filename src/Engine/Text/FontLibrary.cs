/*
 * Loads fonts by name on demand, keeps them, and finds substitutes for glyphs a font lacks. The
 * name list, the atlas and the fonts are lazy, so constructing the library reads no files. Fonts
 * call back into it for the atlas and for fallback glyphs.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The fonts listed in <c>fonts/fonts.json</c>. The first is the default font; the others are fallbacks
/// for missing glyphs.
/// </summary>
internal sealed class FontLibrary
{
    private readonly string _folder;
    private readonly Lazy<Atlas> _atlas;
    /// <summary>
    /// Threads racing in GetOrAdd may create several Lazy wrappers, but all get the stored one, so
    /// a font is loaded once. A failed load is remembered too and throws again on each Find.
    /// </summary>
    private readonly ConcurrentDictionary<string, Lazy<Font>> _fonts = [];
    private readonly Lazy<string[]> _names;
    private readonly Lazy<Font> _blank;
    private readonly Func<string, Lazy<Font>> _read;
    private RichTextParser? _tags;

    public FontLibrary(string folder, Lazy<Atlas> atlas)
    {
        (_folder, _atlas) = (folder, atlas);
        _names = new Lazy<string[]>(ReadNames);
        _blank = new Lazy<Font>(() => new Font(this, "blank", null));
        _read = name => new Lazy<Font>(() => new Font(this, name, File.ReadAllBytes(PathOf(name + ".ttf"))));
    }

    public Atlas Atlas => _atlas.Value;

    public Font Default => _names.Value.Length > 0 ? Find(_names.Value[0]) : _blank.Value;

    /// <summary>The parser shared by all labels.</summary>
    public RichTextParser Parser => _tags ??= new RichTextParser(Atlas);

    /// <summary>Returns a font, loading it on first use. Thread-safe.</summary>
    public Font Find(string name) => _fonts.GetOrAdd(name, _read).Value;

    public bool TryGetFallbackGlyph(char letter, Font requester, out Glyph glyph)
    {
        // List order decides which font wins. Asking just for own glyphs keeps fallbacks from
        // searching each other endlessly.
        foreach (string name in _names.Value)
        {
            if (name != requester.Name && Find(name).TryGetOwnGlyph(letter, out glyph))
            {
                return true;
            }
        }

        glyph = default;
        return false;
    }

    private string PathOf(string file) => Path.Combine(_folder, file);

    private string[] ReadNames()
    {
        string list = PathOf("fonts.json");
        return File.Exists(list) ? JsonSerializer.Deserialize<string[]>(File.ReadAllBytes(list)) ?? [] : [];
    }
}

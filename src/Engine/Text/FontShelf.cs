using System.Collections.Concurrent;
using System.Text.Json;

namespace Engine;

/// <summary>
/// The fonts listed in <c>fonts/fonts.json</c>. The first is the default font; the others are fallbacks
/// for missing glyphs.
/// </summary>
internal sealed class FontShelf
{
    private readonly AssetStore store;
    private readonly ConcurrentDictionary<string, Lazy<Font>> fonts = [];
    private readonly Lazy<string[]> names;
    private readonly Lazy<Font> blank;
    private readonly Func<string, Lazy<Font>> read;
    private TextTags? tags;

    public FontShelf(AssetStore store)
    {
        this.store = store;
        names = new Lazy<string[]>(ReadNames);
        blank = new Lazy<Font>(() => new Font(store, "blank", null));
        read = name => new Lazy<Font>(() => new Font(store, name, File.ReadAllBytes(PathOf(name + ".ttf"))));
    }

    public Font Standard => names.Value.Length > 0 ? Find(names.Value[0]) : blank.Value;

    /// <summary>The parser shared by all labels.</summary>
    public TextTags Tags => tags ??= new TextTags(store.Atlas);

    /// <summary>Returns a font, loading it on first use. Thread-safe.</summary>
    public Font Find(string name) => fonts.GetOrAdd(name, read).Value;

    public bool Lend(char letter, Font requester, out Glyph glyph)
    {
        foreach (string name in names.Value)
        {
            if (name != requester.Name && Find(name).FindOwn(letter, out glyph))
            {
                return true;
            }
        }

        glyph = default;
        return false;
    }

    private string PathOf(string file) => Path.Combine(store.Folder, "fonts", file);

    private string[] ReadNames()
    {
        string list = PathOf("fonts.json");
        return File.Exists(list) ? JsonSerializer.Deserialize<string[]>(File.ReadAllBytes(list)) ?? [] : [];
    }
}

using System.Text.Json;

namespace Engine;

/// <summary>
/// The fonts of a game, as <c>fonts/fonts.json</c> lists them. The first is used where none is named, the others lend it
/// the letters that it lacks.
/// </summary>
internal sealed class FontShelf(AssetStore store)
{
    private string[]? names;
    private Font? standard;
    private TextTags? tags;

    public Font Standard => standard ??= Names.Length > 0 ? store.Get<Font>(Names[0]) : new Font(store, "blank", null);

    /// <summary>Reads the texts of all labels.</summary>
    public TextTags Tags => tags ??= new TextTags(store.Atlas);

    private string[] Names => names ??= ReadNames();

    public bool Lend(char letter, Font asking, out Glyph glyph)
    {
        foreach (string name in Names)
        {
            if (name != asking.Name && store.Get<Font>(name).FindOwn(letter, out glyph))
            {
                return true;
            }
        }

        glyph = default;
        return false;
    }

    private string[] ReadNames()
    {
        string list = Path.Combine(store.Folder, "fonts", "fonts.json");
        return File.Exists(list) ? JsonSerializer.Deserialize<string[]>(File.ReadAllBytes(list)) ?? [] : [];
    }
}

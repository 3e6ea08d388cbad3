/*
 * Turns a folder tree into icons in two passes: first the images with their borders, then the
 * alias files, whose targets can only be looked up once all images are known. Both passes claim
 * names from one shared table, so an icon and an alias can't have the same name, even in different
 * subfolders. Invalid content surfaces as an IconException that carries the file, which the
 * program prints as a build error.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using StbImageSharp;

namespace AtlasPacker;

/// <summary>Reads each <c>NAME.png</c> below a folder, its optional sidecar <c>NAME.json</c>, and each <c>aliases.json</c>.</summary>
public static class IconReader
{
    private const string AliasFileName = "aliases.json";

    /// <summary>
    /// Strict, so that a misspelt, repeated, missing or null property is an error instead of a
    /// border that is silently ignored.
    /// </summary>
    private static readonly JsonSerializerOptions _jsonOptions = new()
    {
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <exception cref="IconException">A file is invalid, or a name is used twice.</exception>
    public static IReadOnlyCollection<Icon> ReadFolder(string folder)
    {
        var icons = new Dictionary<string, Icon>();
        // Where each name, of an icon or an alias, was first used; needed for the message about a
        // clash.
        var fileByName = new Dictionary<string, string>();
        foreach (string file in FindFiles(folder, "*.png"))
        {
            var icon = ReadIcon(file);
            // Must precede Add, which would report a/star.png and b/star.png as a duplicate key
            // without naming a file.
            ClaimName(icon.Name, file);
            icons.Add(icon.Name, icon);
        }

        foreach (string file in FindFiles(folder, "*.json"))
        {
            if (Path.GetFileName(file) == AliasFileName)
            {
                foreach (var (alias, target) in ReadJson<Dictionary<string, string?>>(file))
                {
                    ClaimName(alias, file);
                    // Only names of images are found here, so an alias of an alias is rejected.
                    // Null can't be a dictionary key, hence the replacement before the lookup.
                    var icon = icons.GetValueOrDefault(target ?? "") ?? throw new IconException(file, $"Alias '{alias}' refers to the unknown icon '{target}'.");
                    icon.Aliases.Add(alias);
                }
            }
            else if (!File.Exists(Path.ChangeExtension(file, ".png")))
            {
                // Sidecars that have an image were already read with it. One without would
                // otherwise have no effect, for example after its image was renamed.
                throw new IconException(file, "This sidecar has no PNG file of the same name.");
            }
        }

        return icons.Values;

        void ClaimName(string name, string file)
        {
            if (!fileByName.TryAdd(name, file))
            {
                throw new IconException(file, $"The icon name '{name}' is already used by {fileByName[name]}.");
            }
        }
    }

    /// <summary>
    /// The file system guarantees no order. Sorting makes it repeatable which of two clashing files
    /// gets the blame.
    /// </summary>
    private static IEnumerable<string> FindFiles(string folder, string pattern) =>
        Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    private static Icon ReadIcon(string file)
    {
        var image = ReadImage(file);
        string sidecar = Path.ChangeExtension(file, ".json");
        // An empty border marks an icon that isn't nine-sliced, which also allows Trim to cut its
        // edges.
        int[] border = File.Exists(sidecar) ? ReadBorder(sidecar, image) : [];
        return new Icon(Path.GetFileNameWithoutExtension(file), image.Width, image.Height, image.Data, border);
    }

    private static ImageResult ReadImage(string file)
    {
        try
        {
            // Asks for RGBA whatever the file contains, since trimming and packing count on four
            // bytes per pixel.
            return ImageResult.FromMemory(File.ReadAllBytes(file), ColorComponents.RedGreenBlueAlpha);
        }
        catch (Exception error)
        {
            throw new IconException(file, $"Cannot read the image: {error.Message}");
        }
    }

    private static int[] ReadBorder(string file, ImageResult image)
    {
        int[] border = ReadJson<Sidecar>(file).Border;
        // The pattern comes first: it ensures exactly four values, so the indexes that follow
        // exist. Opposite edges may meet but not overlap: at a width of 64, left 32 and right 32
        // fit, 33 and 32 don't.
        bool fits = border is [>= 0, >= 0, >= 0, >= 0] && border[0] + border[2] <= image.Width && border[1] + border[3] <= image.Height;
        return fits ? border : throw new IconException(file, $"Border must be [left, top, right, bottom] and fit into {image.Width} x {image.Height} pixels.");
    }

    private static T ReadJson<T>(string file)
    {
        try
        {
            // A file that contains just null deserializes to null. The exception for it is caught
            // below and so gets the file name too.
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), _jsonOptions) ?? throw new JsonException("Expected an object.");
        }
        catch (JsonException error)
        {
            throw new IconException(file, error.Message);
        }
    }

    /// <summary>
    /// The JSON name must match in case, as in {"Border": [8, 8, 8, 8]}; "border" is rejected as
    /// unknown.
    /// </summary>
    private sealed record Sidecar(int[] Border);
}

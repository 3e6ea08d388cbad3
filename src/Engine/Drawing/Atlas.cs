using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>Icons, panels and letters in one picture, so that a whole menu is one drawing command.</summary>
internal sealed class Atlas
{
    private const int LetterRows = 768;
    private const int Gap = 4; // or neighbours would shine through at the edges

    private readonly Lock writing = new();
    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly HashSet<string> missed = [];
    private readonly uint[] pixels;
    private int left, top, rowHeight;

    /// <param name="folder">Holds <c>ui.png</c> and <c>ui.json</c>.</param>
    /// <param name="isDrawn">Without a device only sizes matter: then no pixel is read or made.</param>
    public Atlas(string folder, bool isDrawn)
    {
        string file = Path.Combine(folder, "ui.png");
        var (width, height) = File.Exists(file) ? PngFile.ReadSize(file) : (2048, 0);
        top = height + Gap;
        pixels = isDrawn ? new uint[width * (height + LetterRows)] : [];

        // The first frame needs the pixels, nobody before: so they are read beside everything else that starts.
        var reading = isDrawn && height > 0 ? Task.Run(() => PngFile.Read(file, pixels)) : null;
        Picture = new Picture(width, height + LetterRows, pixels, reading) { HasSmallerCopies = true };
        White = MakeWhite();
        if (height > 0)
        {
            ReadPlaces(Path.Combine(folder, "ui.json"));
        }
    }

    public Picture Picture { get; }

    /// <summary>Whether anybody will look at the pixels.</summary>
    public bool IsDrawn => pixels.Length > 0;

    /// <summary>For areas of one colour.</summary>
    public Sprite White { get; }

    public IEnumerable<string> Names => sprites.Keys;

    public Sprite? Find(ReadOnlySpan<char> name) =>
        sprites.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var sprite) ? sprite : null;

    /// <summary>The same, but a missing one is told to the log, once.</summary>
    public Sprite? FindOrTell(ReadOnlySpan<char> name)
    {
        var sprite = Find(name);
        if (sprite == null && !missed.GetAlternateLookup<ReadOnlySpan<char>>().Contains(name))
        {
            missed.Add(name.ToString());
            Log.Write($"There is no icon '{name}'.");
        }

        return sprite;
    }

    /// <summary>Add a letter whose pixels are the same in all four parts.</summary>
    /// <returns>Its place, empty when there is no room left.</returns>
    public Area Add(ReadOnlySpan<byte> values, int width, int height)
    {
        lock (writing)
        {
            if (left + width > Picture.Width)
            {
                (left, top, rowHeight) = (0, top + rowHeight + Gap, 0);
            }

            if (top + height > Picture.Height)
            {
                return default;
            }

            var place = new Area(left, top, width, height);
            for (int y = 0; y < height && pixels.Length > 0; y++)
            {
                var row = pixels.AsSpan((top + y) * Picture.Width + left, width);
                for (int x = 0; x < width; x++)
                {
                    row[x] = values[y * width + x] * 0x01010101u;
                }
            }

            left += width + Gap;
            rowHeight = Math.Max(rowHeight, height);
            Picture.MarkChanged();
            return place;
        }
    }

    private Sprite MakeWhite()
    {
        Span<byte> white = stackalloc byte[64];
        white.Fill(255);
        var place = Add(white, 8, 8);
        return new Sprite("white", Picture, new Area(place.X + 3, place.Y + 3, 2, 2));
    }

    private void ReadPlaces(string file)
    {
        using var places = JsonDocument.Parse(File.ReadAllBytes(file));
        Span<float> numbers = stackalloc float[8];
        foreach (var entry in places.RootElement.EnumerateObject())
        {
            numbers.Clear();
            int count = 0;
            foreach (var number in entry.Value.EnumerateArray())
            {
                numbers[count++] = number.GetSingle();
            }

            var place = new Area(numbers[0], numbers[1], numbers[2], numbers[3]);
            if (!sprites.TryAdd(entry.Name, new Sprite(entry.Name, Picture, place, new Vector4(numbers[4..]))))
            {
                throw new InvalidDataException($"icons/ui.json: '{entry.Name}' is there twice.");
            }
        }
    }
}

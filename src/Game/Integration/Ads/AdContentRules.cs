/*
 * Reads the ad placement tables and the house ad slides and returns one message for each problem
 * found. An empty result means that these checks found nothing.
 */
using Engine;

namespace Game;

/// <summary>Content checks for the ad placement and house ad tables.</summary>
internal static class AdContentRules
{
    /// <summary>
    /// The spreads run both lazy sequences to their end, so one problem does not hide the next.
    /// </summary>
    public static IEnumerable<string> Check() => [.. Placements(), .. Slides()];

    /// <summary>Ids and names must be unique: saved games refer to a placement by id, analytics by name.</summary>
    private static IEnumerable<string> Placements()
    {
        var owners = new Dictionary<string, string>();
        // Sorted, so the same file counts as the first owner on every run: if a.json and b.json
        // share an id, the message is about b and names ads/a.
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Host.Current.Options.Content, "tables", "ads"), "*.json").Order())
        {
            string name = "ads/" + Path.GetFileNameWithoutExtension(file);
            var placement = Tables.Get<RWAdSource>(name);
            if (placement.Guid == SerializableGuid.Empty || placement.Item == "")
            {
                yield return $"tables/{name}.json: Guid or Item is missing.";
            }

            foreach (string key in (string[])[placement.Guid.ToHexString(), placement.Item])
            {
                if (!owners.TryAdd(key, name))
                {
                    yield return $"tables/{name}.json: {key} is already used by {owners[key]}.";
                }
            }
        }
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so a slide without models needs the separate count
    /// test.
    /// </summary>
    private static IEnumerable<string> Slides() => HouseAds.Current.Slides
        .Where(static slide => slide.Models.Count == 0 || !slide.Models.TrueForAll(Assets.Has<Model>))
        .Select(static slide => $"tables/house_ads.json: {slide.Title} has no models or references a missing model.");
}

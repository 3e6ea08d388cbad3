using Engine;

namespace Game;

/// <summary>What the tables of the advertisements promise.</summary>
internal static class AdContentRules
{
    public static IEnumerable<string> Check() => [.. Placements(), .. Slides()];

    /// <summary>Saved games know a placement by its id, reports by its name.</summary>
    private static IEnumerable<string> Placements()
    {
        var known = new Dictionary<string, string>();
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
                if (!known.TryAdd(key, name))
                {
                    yield return $"tables/{name}.json: {key} belongs to {known[key]} already.";
                }
            }
        }
    }

    private static IEnumerable<string> Slides() => HouseAds.Current.Slides
        .Where(static slide => slide.Models.Count == 0 || !slide.Models.TrueForAll(Assets.Has<Model>))
        .Select(static slide => $"tables/house_ads.json: {slide.Title} names models that don't exist.");
}

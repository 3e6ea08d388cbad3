using Engine;
using Game.Core;
using Game.Integration;

namespace Game.Tools;

/// <summary>Checks the ad placements and the house ads.</summary>
internal sealed class AdContentRules : IContentRules
{
    public IEnumerable<string> Check() => [.. Placements(), .. Slides()];

    /// <summary>Saved games identify a placement by Guid and analytics by Item, so both must be unique.</summary>
    private static IEnumerable<string> Placements()
    {
        var owners = new Dictionary<string, string>();
        foreach (string name in Tables.NamesIn("ads"))
        {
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

    private static IEnumerable<string> Slides() => HouseAds.Current.Slides
        .Where(static slide => slide.Models.Count == 0 || !slide.Models.TrueForAll(Assets.Has<Model>))
        .Select(static slide => $"tables/house_ads.json: {slide.Title} names models that don't exist.");
}

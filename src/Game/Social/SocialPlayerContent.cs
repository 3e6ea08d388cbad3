using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Integration;
using Game.Pets;
using Newtonsoft.Json;

namespace Game.Social;

/// <summary>The summary of progress and equipment that is published in the player record's content text.</summary>
public sealed class SocialPlayerContent
{
    public string ombreluxId = "";
    public TimeLineEraPair timelineEraPair = new(1, 1, 1);
    public List<ChampionType> equippedChampions = [];
    public List<PetType> equippedPets = [];
    public List<SerializableGuid> equippedHeroItemKeys = [];

    public static SocialPlayerContent FromSave()
    {
        return new()
        {
            ombreluxId = OmbreluxCore.Instance?.UserId ?? "",
            timelineEraPair = LevelData.Current.GetDisplayedTimelineEraPairWithLevel(),
            equippedChampions = [.. ChampionsPersistentData.Current.ActiveChampions.Values],
            equippedPets = [.. PetsPersistentData.Current.ActivePets.Values],
            equippedHeroItemKeys = HeroManager.Instance is { UseItemSets: true, ItemV2SaveController: var items, ItemConfig: var catalogue }
                ? [.. items.GetEquippedItemKeys().OrderBy(key => catalogue.GetItemV2(key)?.ItemSlotType)] // jewellery comes last
                : [.. HeroesSavedData.Current.HeroSavedDatas.SelectMany(static hero => hero.EquippedItemsKeys)],
        };
    }

    public static string ToJson(SocialPlayerContent content) => JsonConvert.SerializeObject(content);

    /// <summary>An empty or unreadable text gives the default content.</summary>
    public static SocialPlayerContent FromJson(string? json)
    {
        if (!OmbreluxSocial.SocialTransport.TryRead(json ?? "", out SocialPlayerContent? content, out string error))
        {
            Log.Write("Failed to parse PlayerInventory from JSON: " + error);
        }

        return content ?? new();
    }
}

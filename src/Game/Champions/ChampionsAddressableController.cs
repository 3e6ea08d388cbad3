using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Keeps the models of the active champions loaded.</summary>
public sealed class ChampionsAddressableController(ChampionsConfig config, ChampionsSaveController saveController) : AddressableController
{
    public override IEnumerator<Wait> Init() =>
        TryLoadAssets(config.Champions.Where(champion => saveController.IsChampionActive(champion.ChampionType)).SelectMany(AssetsOf));

    public bool IsChampionLoaded(Champion champion) => IsAssetLoaded(champion.ModelAsset) && IsAssetLoaded(champion.WeaponDefinition.WeaponPrefab);

    /// <summary>Loads the champion's body and weapon.</summary>
    public IEnumerator<Wait> LoadChampion(Champion champion) => TryLoadAssets(AssetsOf(champion));

    public void ReleaseInactiveChampionsAssets()
    {
        foreach (var champion in config.Champions)
        {
            if (!saveController.IsChampionActive(champion.ChampionType))
            {
                ReleaseAsset(champion.ModelAsset);
                ReleaseAsset(champion.WeaponDefinition.WeaponPrefab);
            }
        }
    }

    private static string[] AssetsOf(Champion champion) => [champion.ModelAsset, champion.WeaponDefinition.WeaponPrefab];
}

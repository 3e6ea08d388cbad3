using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Keeps the models of the active champions loaded.</summary>
public sealed class ChampionsAddressableController(ChampionsConfig config, ChampionsSaveController saveController) : AddressableController
{
    public override IEnumerator<Wait> Init()
    {
        foreach (var (_, type) in saveController.GetActiveChampions())
        {
            if (config.TryGetChampion(type, out var champion))
            {
                yield return Wait.For(LoadChampion(champion));
            }
        }
    }

    public bool IsChampionLoaded(Champion champion) => IsAssetLoaded(champion.ModelAsset) && IsAssetLoaded(champion.WeaponDefinition.WeaponPrefab);

    /// <summary>Loads the champion's body and weapon.</summary>
    public IEnumerator<Wait> LoadChampion(Champion champion)
    {
        yield return Wait.For(TryLoadAsset(champion.ModelAsset));
        yield return Wait.For(TryLoadAsset(champion.WeaponDefinition.WeaponPrefab));
    }

    public void ReleaseInactiveChampionsAssets()
    {
        foreach (var champion in config.Champions.Where(champion => !saveController.IsChampionActive(champion.ChampionType)))
        {
            ReleaseAsset(champion.ModelAsset);
            ReleaseAsset(champion.WeaponDefinition.WeaponPrefab);
        }
    }
}

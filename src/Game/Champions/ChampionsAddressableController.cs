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
                yield return Wait.For(TryLoadAsset(champion.ModelAsset));
            }
        }
    }

    public void ReleaseInactiveChampionsAssets()
    {
        foreach (var champion in config.Champions.Where(champion => !saveController.IsChampionActive(champion.ChampionType)))
        {
            ReleaseAsset(champion.ModelAsset);
        }
    }
}

using Game.Data;
using Game.Debugging;

namespace Game.Champions;

public sealed class ChampionSimulationOptions() : VaskOptions("Champions")
{
    [NumberRange(0, 5)]
    public ChampionType TargetChampionType { get; set; }

    [NumberRange(1, 3)]
    public int TargetChampionSlot { get; set; } = 1;

    public float ChampionCurrencyAmount { get; set; } = 1;

    private static ChampionsManager Manager => ChampionsManager.Instance;

    public void UnlockTargetChampion() => Manager.UnlockChampion(TargetChampionType);

    public void ActivateTargetChampion() => Manager.SaveController.ActivateChampion(TargetChampionType, TargetChampionSlot - 1);

    public void DeactivateTargetChampion() => Manager.SaveController.DeactivateChampion(TargetChampionType);

    public void LevelUpTargetChampion()
    {
        if (Manager.SaveController.TryGetLevelUpPrice(TargetChampionType, out var price))
        {
            price.ForEach(static part => AddCurrency(part.Currency, part.Amount));
            Manager.SaveController.TryLevelUpChampion(TargetChampionType);
        }
    }

    public void UnlockAllChampions() => Manager.Config.Champions.ForEach(static champion => Manager.UnlockChampion(champion.ChampionType));

    public void CollectTargetChampionShard()
    {
        if (Manager.Config.TryGetChampion(TargetChampionType, out var champion))
        {
            AddCurrency(champion.ShardType, ChampionCurrencyAmount, CurrencyActionSource.None);
        }
    }

    public void CollectChampionUnlockToken() => AddCurrency(CurrencyType.ChampionUnlockToken, ChampionCurrencyAmount);

    public void CollectChampionUpgradeToken() => AddCurrency(CurrencyType.ChampionUpgradeToken, ChampionCurrencyAmount);
}

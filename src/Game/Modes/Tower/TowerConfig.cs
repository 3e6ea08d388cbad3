using Engine;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Modes;

/// <summary>The tower's boss, and the health and rewards of its floors.</summary>
public sealed class TowerConfig
{
    /// <summary>The pet build tutorial expects build tokens among this floor's rewards.</summary>
    public const int PetBuildRewardFloorIndex = 4;

    public int MaxLevel = 200;

    /// <summary>The crowd's damage comes from this era on every floor, whichever era it looks like.</summary>
    public EraType BaseStatsEra;
    public float BossInitialOffsetZ = 24;

    public float BossMovementSpeed = 3;

    public float BossScale = 2;
    public float BossAttackRange = 3;
    public List<IncreaseByLevelData> BossHealthsIncreaseConfig = [];
    public float PetMonthlyCardRewardMultiplier = 2;

    /// <summary>Repeat as the player climbs.</summary>
    public List<TowerSky> Skies = [];

    /// <summary>By floor index.</summary>
    public List<TowerRewardConfig> TowerRewardConfigsV2 = [];

    public static TowerConfig Current => Tables.Get<TowerConfig>("modes/tower");

    public static bool IsPetMonthlyCardActive => PetsManager.Instance.PetMonthlyCardController.IsPetMonthlyCardActive;

    public WarriorTypeData WarriorTypeDataForBaseStats => GameContent.Current.Timelines.GetEraByType(BaseStatsEra).WarriorTypeData;

    public bool IsLastLevel(int floor) => floor + 1 >= MaxLevel;

    /// <summary>Capped, because the last row keeps multiplying past the top floor.</summary>
    public float GetBossHealth(int floor) => MathF.Min(IncreaseByLevelData.GetMultiplyValue(BossHealthsIncreaseConfig, floor + 1), 1e30f);

    /// <summary>Empty for a floor without configured rewards.</summary>
    public List<CurrencyModification> GetTowerFloorCompleteRewards(int floor)
    {
        float multiplier = IsPetMonthlyCardActive ? PetMonthlyCardRewardMultiplier : 1;
        var rewards = TowerRewardConfigsV2.ElementAtOrDefault(floor)?.Rewards ?? [];
        return rewards.ConvertAll(reward => new CurrencyModification(reward.CurrencyType, reward.Value * multiplier));
    }
}

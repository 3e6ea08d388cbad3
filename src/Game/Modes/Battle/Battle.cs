using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A battle: several levels in one arena against the warriors of one era, the last against a boss.</summary>
public sealed class Battle : LevelSeries
{
    private readonly KeyRewardValue _noKeys = new();

    /// <summary>Names the folder of the level files.</summary>
    public int BattleId;
    public string BattleName = "";
    public EraType EraType;
    public BossType BossType;
    public GateData GateData = new();
    public BattleVisualsSettings BattleVisualsSettings = new();

    /// <summary>What each level pays more than the one before.</summary>
    public List<IncreaseByLevelData<RewardValue>> LevelCompleteRewards = [];

    /// <summary>By level index.</summary>
    public Dictionary<int, KeyRewardValue> LevelKeyRewards = [];

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);

    public string GetBattleFolderName() => $"Battle_{BattleId}";

    public RewardValue GetLevelCompleteReward(int level)
    {
        var sum = new RewardValue();
        for (int i = 0; i <= Math.Min(level, LevelCount); i++)
        {
            sum += IncreaseByLevelData<RewardValue>.GetIncreaseValue(LevelCompleteRewards, i);
        }

        return sum.DivideBy(Settings.Get<BattleRemoteConfig>().BattleRewardDivider);
    }

    public override KeyRewardValue GetKeyRewardValue(int level) => LevelKeyRewards.GetValueOrDefault(level) ?? _noKeys;

    /// <summary>Diamonds, even if 0, then any keys.</summary>
    public override List<RewardInfo> GetRewards(int level) => [new(RewardType.Diamond, GetLevelCompleteReward(level).Diamond), .. base.GetRewards(level)];
}

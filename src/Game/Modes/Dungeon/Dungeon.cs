using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A dungeon: a few obstacle courses in one setting, run by the warriors of one era.</summary>
public sealed class Dungeon
{
    /// <summary>Names the folder of the level files.</summary>
    public int DungeonId;
    public string DungeonName = "";
    public EraType EraType;
    public LevelSettings LevelSettings = new();

    /// <summary>The dungeon's road, scenery, sky and fog.</summary>
    public EraTheme DungeonVisualsSettings = new();
    /// <summary>Of its levels in the adventure strip.</summary>
    public Color HexagonColor = Color.White;

    public TimeMachineData TimeMachineData = new();

    /// <summary>By level index; later levels pay the last entry.</summary>
    public List<KeyRewardValue> LevelKeyRewards = [];

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);

    public int LevelCount => LevelSettings.LevelCount;

    public string GetDungeonFolderName() => $"Dungeon_{DungeonId}";

    public bool IsLastLevel(int index) => index + 1 >= LevelCount;

    public KeyRewardValue GetKeyRewardValue(int level) => LevelKeyRewards.Count == 0 ? new() : LevelKeyRewards.GetItemInRange(level);

    public List<RewardInfo> GetRewards(int level)
    {
        var keys = GetKeyRewardValue(level);
        List<RewardInfo> rewards = [new(RewardType.CommonKey, keys.CommonKey), new(RewardType.RareKey, keys.RareKey)];
        return rewards.FindAll(static reward => reward.Amount > 0);
    }
}

using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>A dungeon: a few obstacle courses in one setting, run by the warriors of one era.</summary>
public sealed class Dungeon : LevelSeries
{
    /// <summary>Names the folder of the level files.</summary>
    public int DungeonId;
    public string DungeonName = "";
    public EraType EraType;

    /// <summary>The dungeon's road, scenery, sky and fog.</summary>
    public EraTheme DungeonVisualsSettings = new();
    /// <summary>Of its levels in the adventure strip.</summary>
    public Color HexagonColor = Color.White;

    public TimeMachineData TimeMachineData = new();

    /// <summary>By level index; later levels pay the last entry.</summary>
    public List<KeyRewardValue> LevelKeyRewards = [];

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);

    public string GetDungeonFolderName() => $"Dungeon_{DungeonId}";

    public override KeyRewardValue GetKeyRewardValue(int level) => LevelKeyRewards.Count == 0 ? new() : LevelKeyRewards.GetItemInRange(level);
}

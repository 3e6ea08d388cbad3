using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>The root object of a dungeon level: its cavern, road, traps, player and finish.</summary>
public sealed class DungeonLevel : SceneObject
{
    private readonly Road _road = new();

    public DungeonLevel()
    {
        Children = [_road, Player, FinishPlatform];
        Components = [new Ambience("dungeon_ambience")];
    }

    public DungeonPlayer Player { get; } = new();

    public DungeonFinishPlatform FinishPlatform { get; } = new();

    public void Init(LevelSpawnData data, Dungeon dungeon)
    {
        _road.SetupSections(data.RoadData);
        FinishPlatform.WorldPosition = _road.LastSection.NodeEnd.WorldPosition;
        Player.Setup(data.PlayerSpawnData);
        SpawnablesData.Spawn(this, data.SpawnDatas);
        _road.BuildScenery(dungeon.DungeonVisualsSettings);
    }
}

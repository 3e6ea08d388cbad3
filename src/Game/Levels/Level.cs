using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>The root object of a main-game level.</summary>
public sealed class Level : SceneObject
{
    public Level()
    {
        Children = [Road, Player, Cameras];
        Components = [TimeMachineManager];
    }

    public Road Road { get; } = new();

    public PlayerManager Player { get; } = new();

    public CameraManager Cameras { get; } = new();

    public TimeMachineManager TimeMachineManager { get; } = new();

    public void Init(LevelSpawnData data)
    {
        Road.Setup(data.RoadData);
        Player.Setup(data.PlayerSpawnData);
        SpawnablesData.Spawn(this, data.SpawnDatas);
        TimeMachineManager.Init(); // first, because the time machines read its thresholds
        GameManager.Instance.Init(); // calls Init of all road objects
    }
}

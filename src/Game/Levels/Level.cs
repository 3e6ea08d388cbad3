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

    /// <summary>Builds everything. Each step needs those before it.</summary>
    public void Init(LevelSpawnData data)
    {
        ForwardRunner.Init(this);
        Road.Setup(data.RoadData);
        Player.Setup(data.PlayerSpawnData);
        SpawnablesData.Spawn(this, data.SpawnDatas);
        TimeMachineManager.Init();
        Player.Init();
        Cameras.Init(Player);
        SpawnablesData.Init(this);
        GameplayRuntimeConfig.CurrentEra.EraDifficulty.LevelSpawnableOverrider.Init();
        Road.BuildScenery(GameplayRuntimeConfig.CurrentEra.Theme);
    }
}

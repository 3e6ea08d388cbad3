using Engine;

namespace Game;

/// <summary>One level of the main game, with all that was built for it.</summary>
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
        foreach (var record in data.SpawnDatas)
        {
            Build(record);
        }

        ShowSky();
        TimeMachineManager.Init();
        GameManager.Instance.Init();
    }

    public void Exit()
    {
        ForwardRunner.Exit();
        GameManager.Instance.Exit();
    }

    private static void ShowSky()
    {
        var look = GameplayRuntimeConfig.Instance.CurrentEra.Look;
        (Sky.Top, Sky.Bottom, Sky.Fog) = (look.SkyTop, look.SkyBottom, look.Fog);
        (Sky.FogFrom, Sky.FogTo) = (look.FogFrom, look.FogTo);
    }

    /// <summary>A record that can't be built is left out: the level can be played without it.</summary>
    private void Build(SpawnData record)
    {
        Spawnable? spawnable = null;
        try
        {
            spawnable = Add(SpawnablesData.CreateSpawnableObject(record.key));
            spawnable.Setup(record);
        }
        catch (Exception problem) when (problem is KeyNotFoundException or InvalidCastException or InvalidDataException)
        {
            Log.Write($"{record.key} at {record.position} is left out: {problem.Message}");
            spawnable?.DestroyNow();
        }
    }
}

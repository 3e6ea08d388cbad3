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
        foreach (var record in data.SpawnDatas)
        {
            Build(record);
        }

        ApplySky();
        TimeMachineManager.Init();
        GameManager.Instance.Init();
    }

    public void Exit()
    {
        ForwardRunner.Exit();
        GameManager.Instance.Exit();
    }

    private static void ApplySky()
    {
        var theme = GameplayRuntimeConfig.Instance.CurrentEra.Theme;
        (Sky.TopColor, Sky.BottomColor, Sky.FogColor) = (theme.SkyTop, theme.SkyBottom, theme.Fog);
        (Sky.FogStart, Sky.FogEnd) = (theme.FogStart, theme.FogEnd);
    }

    /// <summary>Logs and skips an invalid record, so the level stays playable.</summary>
    private void Build(SpawnData record)
    {
        Spawnable? spawnable = null;
        try
        {
            spawnable = Add(SpawnablesData.CreateSpawnableObject(record.key));
            spawnable.Setup(record);
        }
        catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or InvalidDataException)
        {
            Log.Write($"{record.key} at {record.position} was skipped: {exception.Message}");
            spawnable?.DestroyNow();
        }
    }
}

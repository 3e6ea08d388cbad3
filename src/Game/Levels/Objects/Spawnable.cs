using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>
/// Base class of road objects. <see cref="Setup"/> applies the level file's record; <see cref="Init"/> runs
/// when the game is initialized, once the road, player and era are ready.
/// </summary>
public abstract class Spawnable : SceneObject
{
    // Kept, so that leaving the road allocates no delegates.
    private readonly Action _onGameInitialized, _onLevelStarted;
    private readonly Action<bool> _onLevelCompleted;

    protected Spawnable()
    {
        _onGameInitialized = OnGameInitialized;
        _onLevelStarted = OnLevelStarted;
        _onLevelCompleted = OnLevelCompleted;
    }

    protected SpawnableMovementController Movement { get; private set; } = null!;

    /// <summary>Applies the record's transform and settings.</summary>
    public virtual void Setup(SpawnData spawnData)
    {
        WorldPosition = spawnData.position;
        LocalAngles = spawnData.rotation;
        LocalScale = spawnData.scale;
        Movement = new SpawnableMovementController(this, spawnData.spawnableMovementData);
    }

    /// <summary>Starts the record's movement. Overrides that don't call it are for objects that never move by a record.</summary>
    public virtual void Init() => Movement.Init();

    /// <param name="status">True if the level was won.</param>
    public virtual void OnLevelCompleted(bool status) { }

    public virtual void OnLevelStarted() { }

    protected override void OnEnabled()
    {
        EventChannels.GameInitialized.OnValueChanged += _onGameInitialized;
        EventChannels.LevelStarted.OnValueChanged += _onLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged += _onLevelCompleted;
    }

    protected override void OnDisabled()
    {
        EventChannels.GameInitialized.OnValueChanged -= _onGameInitialized;
        EventChannels.LevelStarted.OnValueChanged -= _onLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged -= _onLevelCompleted;
    }

    /// <summary>Logs and destroys an object whose data is invalid, so the other objects still initialize.</summary>
    private void OnGameInitialized()
    {
        try
        {
            Init();
        }
        catch (InvalidDataException exception)
        {
            Log.Write($"{GetType().Name} at {WorldPosition} was skipped: {exception.Message}");
            DestroyNow(); // immediately, so no search finds a half-initialized object
        }
    }
}

/// <summary>A road object that needs its record after <see cref="Setup"/>.</summary>
public abstract class Spawnable<TData> : Spawnable
    where TData : SpawnData
{
    protected TData Data { get; private set; } = null!;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Data = (TData)spawnData;
    }
}

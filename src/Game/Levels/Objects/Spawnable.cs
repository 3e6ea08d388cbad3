using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>
/// Base class of road objects. <see cref="Setup"/> applies the level file's record; <see cref="Init"/> runs once all objects, the road and the
/// player are ready.
/// </summary>
public abstract class Spawnable : SceneObject
{
    // Kept, so that leaving the road allocates no delegates.
    private readonly Action _onLevelStarted;
    private readonly Action<bool> _onLevelCompleted;

    protected Spawnable()
    {
        _onLevelStarted = OnLevelStarted;
        _onLevelCompleted = OnLevelCompleted;
    }

    /// <summary>The record's movement, which starts after <see cref="Init"/>.</summary>
    public SpawnableMovementController Movement { get; private set; } = null!;

    /// <summary>Applies the record's transform and settings.</summary>
    public virtual void Setup(SpawnData spawnData)
    {
        WorldPosition = spawnData.position;
        LocalAngles = spawnData.rotation;
        LocalScale = spawnData.scale;
        Movement = new SpawnableMovementController(this, spawnData.spawnableMovementData);
    }

    public virtual void Init() { }

    /// <param name="status">True if the level was won.</param>
    public virtual void OnLevelCompleted(bool status) { }

    public virtual void OnLevelStarted() { }

    protected override void OnEnabled()
    {
        EventChannels.LevelStarted.OnValueChanged += _onLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged += _onLevelCompleted;
    }

    protected override void OnDisabled()
    {
        EventChannels.LevelStarted.OnValueChanged -= _onLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged -= _onLevelCompleted;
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

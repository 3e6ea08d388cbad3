using Engine;

namespace Game;

/// <summary>
/// Anything that the crowd meets on the road. It places itself from its record and begins to work
/// when the game is initialised: then road, player and era are ready.
/// </summary>
public abstract class Spawnable : SceneObject
{
    /// <summary>Take the place and the settings of a record.</summary>
    public virtual void Setup(SpawnData spawnData)
    {
        WorldPosition = spawnData.position;
        LocalAngles = spawnData.rotation;
        LocalScale = spawnData.scale;
    }

    public abstract void Init();

    /// <param name="status">The level was won.</param>
    public virtual void OnLevelCompleted(bool status) { }

    public virtual void OnLevelStarted() { }

    protected override void OnEnabled()
    {
        EventChannels.GameInitialized.OnValueChanged += Begin;
        EventChannels.LevelStarted.OnValueChanged += OnLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged += OnLevelCompleted;
    }

    protected override void OnDisabled()
    {
        EventChannels.GameInitialized.OnValueChanged -= Begin;
        EventChannels.LevelStarted.OnValueChanged -= OnLevelStarted;
        EventChannels.LevelCompleted.OnValueChanged -= OnLevelCompleted;
    }

    /// <summary>One that can't work is left out: the others must still begin.</summary>
    private void Begin()
    {
        try
        {
            Init();
        }
        catch (InvalidDataException problem)
        {
            Log.Write($"{GetType().Name} at {WorldPosition} is left out: {problem.Message}");
            DestroyNow(); // nobody may find half of it
        }
    }
}

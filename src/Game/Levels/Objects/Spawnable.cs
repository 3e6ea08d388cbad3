using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>
/// Base class of road objects. <see cref="Setup"/> applies the level file's record; <see cref="Init"/> runs
/// when the game is initialized, once the road, player and era are ready.
/// </summary>
public abstract class Spawnable : SceneObject
{
    /// <summary>
    /// How far ahead of a warrior the road is hidden by him, in metres. Whatever is there looks as if he had reached it, so good things count from then on.
    /// </summary>
    protected const float SightLead = 1.5f;

    // Kept, so that leaving the road allocates no delegates.
    private readonly Action _onGameInitialized, _onLevelStarted;
    private readonly Action<bool> _onLevelCompleted;

    protected Spawnable()
    {
        _onGameInitialized = OnGameInitialized;
        _onLevelStarted = OnLevelStarted;
        _onLevelCompleted = OnLevelCompleted;
    }

    /// <summary>Applies the record's transform and settings.</summary>
    public virtual void Setup(SpawnData spawnData)
    {
        WorldPosition = spawnData.position;
        LocalAngles = spawnData.rotation;
        LocalScale = spawnData.scale;
    }

    public abstract void Init();

    /// <summary>Called after <see cref="Init"/> on the main game's roads.</summary>
    public virtual void AdjustToEra(Era era) { }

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

    /// <summary>True if any fighter, the first and the last of a large crowd included, is in the object's middle or seems to be.</summary>
    protected bool IsEntered(IPlayer player, float halfWidth, float halfDepth) => player.GetCrowdController().HasFighterIn(
        WorldPosition - new Vector3(halfWidth, 0, halfDepth + SightLead),
        WorldPosition + new Vector3(halfWidth, 0, halfDepth));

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

using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Player;

namespace Game.Levels;

/// <summary>Controls the lifecycle of a run: initialization, start, revive and end. A run ends only once.</summary>
public sealed class GameManager : Singleton<GameManager>
{
    private bool _hasEnded;

    public LevelGoalController GoalController => Difficulty.LevelGoalController;

    public PlayerManager? PlayerManager => LevelManager.Instance.CurrentLevel?.Player;

    public CameraManager? CameraManager => LevelManager.Instance.CurrentLevel?.Cameras;

    public bool IsRunning { get; private set; }

    private static EraDifficultyConfig Difficulty => GameplayRuntimeConfig.CurrentEra.EraDifficulty;

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    /// <summary>Call after all of the level's objects have been spawned.</summary>
    public void Init()
    {
        var level = LevelManager.Instance.CurrentLevel!;
        IsRunning = false;
        _hasEnded = false;
        ForwardRunner.Init(level);
        level.Player.Init();
        level.Cameras.Init(level.Player);
        EventChannels.GameInitialized.Invoke();
        Difficulty.LevelSpawnableOverrider.Init();
        EventChannels.StateEntered.Invoke(State.Menu);
    }

    /// <summary>Handles "tap to start"; costs one energy.</summary>
    public void StartGame()
    {
        if (IsRunning || _hasEnded || PlayerManager == null)
        {
            return;
        }

        if (Energy.GetCurrentEnergy() <= 0)
        {
            EventChannels.EnergyMissing.Invoke();
            OmbreluxLogger.Current.EnergyLockedPlayer();
            return;
        }

        IsRunning = true;
        PlayerManager.StartPlaying();
        Energy.DecrementEnergy();
        LevelManager.Instance.LevelStarted();
        EventChannels.StateEntered.Invoke(State.InGame);
        AdManager.Instance.BannerService.ShowBanner();
        ForwardRunner.Resume();
    }

    public void StopGame()
    {
        IsRunning = false;
        PlayerManager?.StopPlaying();
        Bullet.OverrideDamage(0);
        EventChannels.GameStopped.Invoke();
        ForwardRunner.Pause();
    }

    public void PlayerKilled(SectionType sectionType)
    {
        if (!_hasEnded)
        {
            GoalController.PlayerKilled(sectionType);
        }
    }

    /// <summary>Resumes the run after a revive.</summary>
    public void ContinueGame()
    {
        IsRunning = true;
        PlayerManager!.ContinuePlaying();
        EventChannels.GameContinued.Invoke();
        EventChannels.StateEntered.Invoke(State.InGame);
        ForwardRunner.Resume();
    }

    public void EndGame(float delay) => EndGame(PlayerManager!.SectionType, delay);

    public void EndGame(SectionType sectionType, float delay) => EndGame(GoalController.GetEndGameActions(sectionType), delay);

    public void EndGame(EndActions actions, float delay)
    {
        if (_hasEnded)
        {
            return;
        }

        _hasEnded = true;
        StopGame();
        AdManager.Instance.BannerService.HideBanner();
        actions.Immediate();
        LevelManager.Instance.CurrentLevel!.RunWhileAlive(InvokeAfterDelay(actions.Delayed, delay));
    }

    /// <summary>Finds the nearest collect gate ahead of the position.</summary>
    public bool TryGetCollectCrowdGate(Vector3 position, out CollectCrowdGate? gate)
    {
        gate = LevelManager.Instance.CurrentLevel!.Children.OfType<CollectCrowdGate>()
            .Where(candidate => candidate.WorldPosition.Z > position.Z)
            .MinBy(static candidate => candidate.WorldPosition.Z);
        return gate != null;
    }

    private static IEnumerator<Wait> InvokeAfterDelay(Action action, float delay)
    {
        yield return Wait.Seconds(delay);
        action();
    }
}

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
    private const float DeathDelay = 1;

    private bool _hasEnded;

    public PlayerManager? PlayerManager => LevelManager.Instance.CurrentLevel?.Player;

    public CameraManager? CameraManager => LevelManager.Instance.CurrentLevel?.Cameras;

    public bool IsRunning => PlayerManager?.GetPlayerRunnerController().IsEnable == true;

    private static LevelGoalController Goal => GameplayRuntimeConfig.CurrentEra.EraDifficulty.LevelGoalController;

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    /// <summary>Waits for the tap that starts the new level.</summary>
    public void Init()
    {
        _hasEnded = false;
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

        PlayerManager.StartPlaying();
        Energy.DecrementEnergy();
        LevelManager.Instance.LevelStarted();
        EventChannels.StateEntered.Invoke(State.InGame);
        AdManager.Instance.BannerService.ShowBanner();
        ForwardRunner.Resume();
    }

    public void StopGame()
    {
        PlayerManager?.StopPlaying();
        Bullet.OverrideDamage(0);
        EventChannels.GameStopped.Invoke();
        ForwardRunner.Pause();
    }

    /// <summary>Ends the run, or stops it until the player has answered the offer of a revive. Declining it calls <see cref="EndGame(float)"/>.</summary>
    public void PlayerKilled(SectionType sectionType)
    {
        if (_hasEnded)
        {
            return;
        }

        if (Goal.OffersRevive)
        {
            StopGame();
            EventChannels.ReviveOffered.Invoke();
        }
        else
        {
            EndGame(sectionType, DeathDelay);
        }
    }

    /// <summary>Resumes the run after a revive.</summary>
    public void ContinueGame()
    {
        PlayerManager!.ContinuePlaying();
        EventChannels.GameContinued.Invoke();
        EventChannels.StateEntered.Invoke(State.InGame);
        ForwardRunner.Resume();
    }

    public void EndGame(float delay) => EndGame(PlayerManager!.SectionType, delay);

    /// <param name="sectionType">How far the crowd has come.</param>
    /// <inheritdoc cref="EndGame(RunResult, float)"/>
    public void EndGame(SectionType sectionType, float delay) => EndGame(Goal.GetResult(sectionType), delay);

    /// <param name="delay">Seconds until the result is shown. It is saved at once, but that of the very first level only then.</param>
    public void EndGame(RunResult result, float delay)
    {
        if (_hasEnded)
        {
            return;
        }

        _hasEnded = true;
        StopGame();
        AdManager.Instance.BannerService.HideBanner();
        var screen = LevelManager.Instance.Book(result);
        LevelManager.Instance.CurrentLevel!.RunWhileAlive(ShowAfterDelay(screen, delay));
    }

    /// <summary>Finds the nearest collect gate ahead of the position.</summary>
    public bool TryGetCollectCrowdGate(Vector3 position, out CollectCrowdGate? gate)
    {
        gate = LevelManager.Instance.CurrentLevel!.Children.OfType<CollectCrowdGate>()
            .Where(candidate => candidate.WorldPosition.Z > position.Z)
            .MinBy(static candidate => candidate.WorldPosition.Z);
        return gate != null;
    }

    private static IEnumerator<Wait> ShowAfterDelay(State? screen, float delay)
    {
        yield return Wait.Seconds(delay);
        if (screen is { } state)
        {
            EventChannels.StateEntered.Invoke(state);
        }
        else
        {
            LevelManager.Instance.FirstLevelTutorialCompleted();
        }
    }
}

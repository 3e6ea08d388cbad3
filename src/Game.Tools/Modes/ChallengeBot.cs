/*
 * Drives one side mode in two ways. BetweenRuns starts levels from the main game: Enter obtains a
 * ticket and opens the mode, Follow plays the level and waits for the main game, and a changed
 * Position counts as a win. Follow also works alone, to finish a run that is already open.
 * Subclasses supply Position and may override Play, for instance to pass an AutoSteering to Steer.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Modes.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Plays a side mode from the challenges screen for as long as it wins and has tickets or videos, and finishes any level it finds itself in.</summary>
internal abstract class ChallengeBot(NavigationState feature, GameMode mode) : IAutoPlayerBehaviour, IAutoPlayerGuide
{
    private const float MaxLevelSeconds = 180;

    /// <summary>After a loss the player waits this many main-game runs before trying again.</summary>
    private const int RunsBetweenRetries = 6;

    /// <summary>
    /// Drops by one on each BetweenRuns call, even while the tab is locked. A value of 6 skips six
    /// calls and lets the seventh through; zero or less allows a try.
    /// </summary>
    private int _runsUntilRetry;

    public int Order => -5;

    public bool IsActive => ChallengeRun.Current?.Mode == mode;

    /// <summary>The level about to be played, as <c>name=value</c> pairs.</summary>
    protected abstract string Position { get; }

    public IEnumerator<Wait> BetweenRuns()
    {
        var tab = UIManager.Instance.Navigation.GetTab<ChallengesTab>()!;
        if (_runsUntilRetry-- > 0 || tab.IsLocked || !tab.TryGetChallengeView(feature, out var view))
        {
            yield break;
        }

        while (view.Challenge.ShouldEnableIndicator && _runsUntilRetry <= 0)
        {
            // Read before entering, because a win moves the saved level. An unchanged value covers
            // both a loss and a failed attempt to get a ticket, and either starts the retry wait.
            string before = Position;
            yield return Wait.For(Enter(view));
            yield return Wait.For(Follow());
            yield return Wait.For(Bot.Settle());
            _runsUntilRetry = Position == before ? RunsBetweenRetries : 0;
        }
    }

    public IEnumerator<Wait> Follow()
    {
        if (ChallengeRun.Current is not { } run)
        {
            yield break;
        }

        yield return Wait.For(Bot.WaitFor(() => run.IsReady, "the level to load"));
        var ui = Scenes.Find<ChallengeUI>()!;
        // A run that has already ended is only closed, neither played nor reported.
        if (!run.HasEnded)
        {
            yield return Wait.For(PlayAndReport(run, ui));
        }

        yield return Wait.Seconds(2);
        if (ui.IsAlive() && ui.EndPanel!.WaitsForClick)
        {
            yield return Wait.For(Bot.Tap(ui.EndPanel.Button));
        }

        yield return Wait.For(Bot.WaitFor(AutoPlayer.IsAtHome, "the main game"));
    }

    /// <summary>Steers until the run has ended. The default does nothing.</summary>
    protected virtual IEnumerator<Wait> Play(ChallengeRun run, Steering steering)
    {
        yield return Wait.For(Bot.WaitFor(() => run.HasEnded, "the level to end", MaxLevelSeconds));
    }

    /// <summary>Steers once per frame until the run has ended.</summary>
    protected static IEnumerator<Wait> Steer(ChallengeRun run, AutoSteering steering)
    {
        yield return Wait.For(Bot.WaitFor(
            () =>
            {
                // The wait's condition doubles as the per-frame hook: it steers first, then tests
                // for the end.
                steering.Steer();
                return run.HasEnded;
            },
            "the level to end",
            MaxLevelSeconds));
        steering.Release();
    }

    private IEnumerator<Wait> Enter(ChallengeView view)
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Challenges));
        if (!view.Challenge.HasTicket)
        {
            yield return Wait.For(Bot.WatchVideo(view.EnterButton));
            yield return Wait.Seconds(0.5f);
            yield return Wait.For(Bot.CloseModals());
        }

        // Checked again because the video may not have brought a ticket. Without one nothing is
        // tapped, and Follow returns at once if no run is open.
        if (view.Challenge.HasTicket)
        {
            yield return Wait.For(Bot.Tap(view.EnterButton));
            yield return Wait.For(Bot.WaitFor(() => IsActive, "the mode's scene"));
        }
    }

    private IEnumerator<Wait> PlayAndReport(ChallengeRun run, ChallengeUI ui)
    {
        // Taken before play, so that the report names the level played and not the one a win leads
        // to.
        string position = Position;
        double start = Time.Game;
        if (!run.IsRunning)
        {
            yield return Wait.For(Bot.Tap(ui.StarterButton));
        }

        yield return Wait.For(Play(run, Bot.Steering));
        int left = Scenes.Find<SideModePlayer>()?.GetCrowdController().GetAliveWarriorCount() ?? 0;
        // AutoFeature needs a member spelled like the GameMode, or Enum.Parse throws.
        Bot.Report(Enum.Parse<AutoFeature>(mode.ToString()),
            $"mode={mode.ToString().ToLowerInvariant()} {position} won={(run.IsWon ? "true" : "false")} seconds={Time.Game - start:0.0} left={left}");
    }
}

using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Plays the game through real input, to find crashes, dead ends and balance problems.</summary>
public static class AutoPlayer
{
    private const float MaxRunSeconds = 120;

    /// <summary>About a quarter of an hour of play.</summary>
    private const int RunsPerSitting = 12;

    /// <summary>The hours at which the player comes back; the last one is the next morning.</summary>
    private static readonly int[] _sittingHours = [8, 12, 20, 32];

    /// <summary>Plays levels after <see cref="GameProgram.Start"/> and reports a line of <c>name=value</c> pairs for each. Throws on a dead end.</summary>
    public static IEnumerator<Wait> Play(int levels, Action<string> report, AutoPlayOptions? options = null)
    {
        options ??= new AutoPlayOptions();
        var behaviours = Discovery.CreateAll<IAutoPlayerBehaviour>()
            .Where(behaviour => options.Buys && (options.UsesMeta || !behaviour.IsMeta))
            .OrderBy(static behaviour => behaviour.Order)
            .ToList();
        Bot.Begin(report);
        Bot.Steering = options.Steering;
        yield return Wait.For(Bot.WaitFor(IsAtHome, "the home screen"));
        Era? lastEra = null;
        for (int played = 0; played < levels; played++)
        {
            yield return Wait.For(ArriveHome());
            yield return Wait.For(RestIfDue(played));
            var (previousEra, era) = (lastEra, lastEra = GameplayRuntimeConfig.CurrentEra);
            if (!options.HasSavings && era != previousEra && era.IdleCurrencyType == CurrencyType.Diamond)
            {
                CurrencyManager.Instance.SetCurrency(new(CurrencyType.Diamond, 0, GameMode.Any, CurrencyActionSource.None));
            }

            foreach (var behaviour in behaviours)
            {
                yield return Wait.For(behaviour.BetweenRuns());
                yield return Wait.For(Bot.Settle());
            }

            yield return Wait.For(PlayRun(new AutoRun(options.Steering)));
            if (options is { Buys: true, UsesMeta: true })
            {
                yield return Wait.For(ResultsBot.MultiplyCoins());
            }
        }

        yield return Wait.For(Bot.Settle());
    }

    public static bool IsAtHome() =>
        GameManager.Exists && UIManager.Instance.CurrentState == State.Menu && !LevelManager.Instance.IsLoading;

    /// <summary>Shows what piles up unused.</summary>
    private static void ReportBalances()
    {
        var owned = CurrencyManager.Instance.Currencies.Keys
            .Select(static currency => (Currency: currency, Amount: currency.Balance()))
            .Where(static entry => entry.Amount > 0);
        Bot.Report($"owned={string.Join(',', owned.Select(static entry => $"{entry.Currency}:{entry.Amount:0}"))}");
    }

    /// <summary>Tutorials and popups open a few frames after the home screen.</summary>
    private static IEnumerator<Wait> ArriveHome()
    {
        yield return Wait.For(Bot.Settle());
        yield return Wait.Seconds(0.2f);
        yield return Wait.For(Bot.Settle());
    }

    private static IEnumerator<Wait> RestIfDue(int played)
    {
        if ((played > 0 && played % RunsPerSitting == 0) || EnergyManager.Instance.EnergyController.GetCurrentEnergy() <= 0)
        {
            var now = Time.UtcNow.TimeOfDay;
            ReportBalances();
            yield return Wait.For(Bot.AdvanceClock(TimeSpan.FromHours(_sittingHours.First(hour => hour > now.TotalHours)) - now));
            UIManager.Instance.PopupController.BeginSession(); // as a new launch does, without the cost of booting again
            yield return Wait.For(Bot.Settle());
        }
    }

    private static IEnumerator<Wait> PlayRun(AutoRun run)
    {
        yield return Wait.For(Bot.Tap(UIManager.Instance.LevelStarterButton));
        if (!GameManager.Instance.IsRunning)
        {
            throw new InvalidOperationException("The run did not start.");
        }

        for (double deadline = Time.Game + MaxRunSeconds; GameManager.Instance.IsRunning;)
        {
            run.Steer();
            if (Time.Game > deadline)
            {
                throw new TimeoutException($"A run took longer than {MaxRunSeconds} s.");
            }

            yield return Wait.Frame;
        }

        Bot.Report($"{run.Finish()}");
    }
}

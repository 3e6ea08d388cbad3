using Engine;
using Game.App;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Tools;

/// <summary>Plays the game through real input, to find crashes, dead ends and balance problems.</summary>
public static class AutoPlayer
{
    private const float MaxRunSeconds = 120;

    /// <summary>Plays levels after <see cref="GameProgram.Start"/> and reports a line of <c>name=value</c> pairs for each. Throws on a dead end.</summary>
    public static IEnumerator<Wait> Play(int levels, Action<string> report, AutoPlayOptions? options = null)
    {
        options ??= new AutoPlayOptions();
        var behaviours = Discovery.CreateAll<IAutoPlayerBehaviour>()
            .Where(behaviour => options.Buys && (options.UsesMeta || !behaviour.IsMeta))
            .OrderBy(static behaviour => behaviour.Order)
            .ToList();
        for (int played = 0; played < levels; played++)
        {
            yield return Wait.For(WaitFor(IsAtHome, "the home screen"));
            foreach (var behaviour in behaviours)
            {
                yield return Wait.For(behaviour.BetweenRuns());
            }

            var run = new AutoRun(options.Steering);
            yield return Wait.Seconds(0.2f);
            if (EnergyManager.Instance.EnergyController.GetCurrentEnergy() <= 0)
            {
                EnergyManager.Instance.EnergyController.IncrementEnergy(20, EnergySource.Default); // skips the wait for energy
            }

            yield return Wait.For(Tap(UIManager.Instance.LevelStarterButton));
            if (!GameManager.Instance.IsRunning)
            {
                throw new InvalidOperationException("The run did not start.");
            }

            double deadline = Time.Game + MaxRunSeconds;
            while (GameManager.Instance.IsRunning)
            {
                run.Steer();
                if (Time.Game > deadline)
                {
                    throw new TimeoutException($"A run took longer than {MaxRunSeconds} s.");
                }

                yield return Wait.Frame;
            }

            run.Finish();
            report(run.ToString());
            yield return Wait.For(LeaveResults());
        }
    }

    internal static bool IsAtHome() => Scenes.Find<GameManager>() != null && IsIn(State.Menu) && !LevelManager.Instance.IsLoading;

    private static bool IsIn(State state) => UIManager.Instance.CurrentState == state;

    /// <summary>Taps an element and waits until the game has handled the tap.</summary>
    internal static IEnumerator<Wait> Tap(Element element)
    {
        Host.Current.Tap(element);
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Frame;
    }

    /// <summary>Continues past the results screen. The tutorial level has none and returns to the menu by itself.</summary>
    private static IEnumerator<Wait> LeaveResults()
    {
        ContinueButton? button = null;
        yield return Wait.For(WaitFor(() => IsIn(State.Menu) || (button = Scenes.Find<ContinueButton>()) != null, "the continue button"));
        if (button != null)
        {
            yield return Wait.Seconds(0.5f);
            yield return Wait.For(Tap(button));
            yield return Wait.For(WaitFor(() => !button.ActiveInScene, "the next level"));
        }
    }

    internal static IEnumerator<Wait> WaitFor(Func<bool> condition, string description)
    {
        for (double deadline = Time.Real + 60; !condition();)
        {
            if (Time.Real > deadline)
            {
                throw new TimeoutException($"Timed out waiting for {description}.");
            }

            yield return Wait.Frame;
        }
    }
}

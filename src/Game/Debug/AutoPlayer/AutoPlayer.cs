using System.Globalization;
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Plays the game as a person would, to find crashes, dead ends and a dull balance.</summary>
public static class AutoPlayer
{
    private const float LongestRun = 120;

    /// <summary>
    /// Play so many levels after <see cref="GameProgram.Start"/>, reporting a line of <c>name=value</c> for each.
    /// Whatever went wrong is thrown.
    /// </summary>
    public static IEnumerator<Wait> Play(int levels, Action<string> report, bool buys = true)
    {
        for (int played = 0; played < levels; played++)
        {
            yield return Wait.For(WaitFor(() => Scenes.Find<GameManager>() != null && IsIn(State.Menu) && !LevelManager.Instance.IsLoading, "menu"));
            if (buys)
            {
                yield return Wait.For(AutoBuyer.BuyUpgrades());
            }

            var run = new AutoRun();
            yield return Wait.Seconds(0.2f);
            if (EnergyManager.Instance.EnergyController.GetCurrentEnergy() <= 0)
            {
                EnergyManager.Instance.EnergyController.IncrementEnergy(20, EnergySource.Default); // others would have to wait
            }

            yield return Wait.For(Tap(UIManager.Instance.LevelStarterButton));
            if (!GameManager.Instance.IsRunning)
            {
                throw new InvalidOperationException("The run does not start.");
            }

            double end = Time.Game + LongestRun;
            while (GameManager.Instance.IsRunning)
            {
                run.Steer();
                if (Time.Game > end)
                {
                    throw new TimeoutException($"A run takes longer than {LongestRun} s.");
                }

                yield return Wait.Frame;
            }

            run.Finish();
            report(run.ToString());
            yield return Wait.For(LeaveResults());
        }
    }

    private static bool IsIn(State state) => UIManager.Instance.CurrentState == state;

    /// <summary>Tap with a finger and see what comes of it.</summary>
    internal static IEnumerator<Wait> Tap(Element element)
    {
        Host.Current.Tap(element);
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Frame;
    }

    /// <summary>The very first level has no results: the next one comes by itself.</summary>
    private static IEnumerator<Wait> LeaveResults()
    {
        ContinueButton? button = null;
        yield return Wait.For(WaitFor(() => IsIn(State.Menu) || (button = Scenes.Find<ContinueButton>()) != null, "way out of the results"));
        if (button != null)
        {
            yield return Wait.Seconds(0.5f);
            yield return Wait.For(Tap(button));
            yield return Wait.For(WaitFor(() => !button.ActiveInScene, "next level"));
        }
    }

    private static IEnumerator<Wait> WaitFor(Func<bool> condition, string what)
    {
        for (double end = Time.Real + 60; !condition();)
        {
            if (Time.Real > end)
            {
                throw new TimeoutException($"The {what} does not come.");
            }

            yield return Wait.Frame;
        }
    }
}

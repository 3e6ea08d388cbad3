using Engine;
using Game.Tutorials;

namespace Game.Tools;

/// <summary>Does what the running tutorial asks for, by real taps.</summary>
internal sealed class TutorialFollower : IAutoPlayerGuide
{
    private const float ReactionSeconds = 0.25f, MaxStageSeconds = 120;

    public static BaseTutorial? Running => Scenes.Find<TutorialManager>()?.ActiveTutorial;

    bool IAutoPlayerGuide.IsActive => Running != null || Scenes.Find<TutorialManager>() is { IsAboutToStart: true };

    IEnumerator<Wait> IAutoPlayerGuide.Follow() => Follow();

    /// <summary>Closes the dialogs and popups that a due tutorial is waiting for, but takes no step of the tutorial.</summary>
    public static IEnumerator<Wait> WaitForStart()
    {
        if (Running == null)
        {
            var closing = Host.Current.Run(Bot.CloseModals());
            yield return Wait.For(Bot.WaitFor(static () => Running != null, "the tutorial to start", timeout: 15));
            closing.Stop();
        }
    }

    /// <summary>Follows tutorials until none is running, or <paramref name="until"/> holds. Throws if a stage does not end.</summary>
    public static IEnumerator<Wait> Follow(Func<bool>? until = null)
    {
        while (Running?.CurrentStage is { } stage)
        {
            for (double deadline = Time.Real + MaxStageSeconds; Running?.CurrentStage == stage;)
            {
                if (until?.Invoke() == true)
                {
                    yield break;
                }

                if (Time.Real > deadline)
                {
                    throw new TimeoutException($"{stage.Info} did not end.");
                }

                if (stage.ExpectedTap is { } point)
                {
                    yield return Wait.For(Bot.TapAt(point));
                    double nextTap = Time.Real + ReactionSeconds;
                    yield return Wait.Until(() => Time.Real >= nextTap || Running?.CurrentStage != stage);
                }
                else
                {
                    yield return Wait.Frame;
                }
            }
        }
    }
}

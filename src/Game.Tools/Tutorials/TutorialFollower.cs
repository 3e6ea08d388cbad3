using Engine;
using Game.Tutorials;

namespace Game.Tools;

/// <summary>Does what the running tutorial asks for, by real taps.</summary>
internal static class TutorialFollower
{
    private const float ReactionSeconds = 0.25f, MaxStageSeconds = 120;

    public static BaseTutorial? Running => TutorialManager.Instance.GetActiveTutorial(out var tutorial) == TutorialType.None ? null : tutorial;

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
                    Host.Current.Press(point);
                    Host.Current.Release();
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

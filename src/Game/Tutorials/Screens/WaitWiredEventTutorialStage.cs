using System.Numerics;
using Engine;

namespace Game.Tutorials.Screens;

/// <summary>Waits for a condition: without limit while the player can act, and only briefly while input is blocked.</summary>
public sealed class WaitWiredEventTutorialStage(string debugNote, Func<bool> condition, Func<Vector2?>? expectedTap) : BaseTutorialStage(debugNote)
{
    public override Vector2? ExpectedTap => condition() ? null : expectedTap?.Invoke();

    protected override IEnumerator<Wait> Play()
    {
        Overlay.Bubble.ShowAtTop(Speech);
        yield return Wait.Frame;
        for (float blockedSeconds = 0; !condition(); blockedSeconds += Overlay.IsBlocking ? Time.Delta : 0)
        {
            if (blockedSeconds > TimeoutSeconds)
            {
                LogSkipped("its event did not happen.");
                yield break;
            }

            yield return Wait.Frame;
        }
    }

    protected override void OnEnded() => Overlay.HideHints();
}

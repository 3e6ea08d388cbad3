using Engine;

namespace Game.Ui;

/// <summary>An invisible full-screen element that swallows all pointer input.</summary>
internal sealed class InputBlocker : Element
{
    private const float LateTapSeconds = 0.7f;

    public InputBlocker()
    {
        Anchor = Anchor.Fill;
        Size = new(Kit.Overhang);
        HitTest = HitTestMode.Block;
    }

    /// <summary>For a page that closes by itself: a tap that was still meant for it must not buy or start something behind it.</summary>
    public static void CatchLateTaps(Element page) => page.Parent?.Add(new InputBlocker()).DestroyAfter(LateTapSeconds);

    /// <param name="seconds">Real time, so that the blocker also goes away while the game is paused.</param>
    public void DestroyAfter(float seconds) => Run(DestroyAt(Time.Real + seconds));

    private IEnumerator<Wait> DestroyAt(double realTime)
    {
        yield return Wait.Until(() => Time.Real >= realTime);
        Destroy();
    }
}

using Engine;

namespace Game.Ui;

/// <summary>An invisible full-screen element that swallows all pointer input.</summary>
internal sealed class InputBlocker : Element
{
    private const float Overhang = 2000;

    public InputBlocker()
    {
        Anchor = Anchor.Fill;
        Size = new(Overhang);
        HitTest = HitTestMode.Block;
    }

    /// <param name="seconds">Real time, so that the blocker also goes away while the game is paused.</param>
    public void DestroyAfter(float seconds) => Run(DestroyAt(Time.Real + seconds));

    private IEnumerator<Wait> DestroyAt(double realTime)
    {
        yield return Wait.Until(() => Time.Real >= realTime);
        Destroy();
    }
}

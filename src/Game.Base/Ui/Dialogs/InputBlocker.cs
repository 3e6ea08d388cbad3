using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>An invisible element that swallows all pointer input, by default on the whole screen.</summary>
internal sealed class InputBlocker : Element
{
    private const float SeriesSeconds = 0.35f, MaxSeriesSeconds = 1.5f;

    /// <summary>How far the taps of a series lie apart. In canvas units.</summary>
    private const float SeriesWidth = 160;

    public InputBlocker()
    {
        Anchor = Anchor.Fill;
        Size = new(Kit.Overhang);
        HitTest = HitTestMode.Block;
    }

    /// <summary>
    /// For a page that closes by itself: a tap that was still meant for it must not buy or start something behind it. The menu's buttons answer at
    /// once, because they only open another page.
    /// </summary>
    public static void CatchLateTaps(Element page)
    {
        if (page.Parent?.Add(new InputBlocker()) is { } blocker)
        {
            blocker.Run(blocker.OutlastTaps(Modal.AppearSeconds, SeriesSeconds));
            blocker.Run(blocker.LetPageOpen());
        }
    }

    /// <summary>For a page that is tapped away: one tap too many must do nothing, but a tap anywhere else counts at once.</summary>
    public static void CatchRepeatedTaps(Element page)
    {
        var blocker = new InputBlocker { Anchor = Anchor.BottomLeft.WithCenterPivot(), Position = Input.Pointer.Position, Size = new(SeriesWidth) };
        float seconds = HostOptions.ReactionsToStopTapping * Host.Current.Options.ReactionSeconds;
        page.Parent?.Add(blocker).Run(blocker.OutlastTaps(seconds, seconds));
    }

    /// <summary>The button of another page or tab that an element covers at the pointer.</summary>
    public static Button? FindPageButtonBehind(Element cover)
    {
        var hitTest = cover.HitTest;
        cover.HitTest = HitTestMode.None;
        var button = Input.HitTest(Input.Pointer.Position)?.FindInParents<Button>();
        cover.HitTest = hitTest;
        return button is MenuButton or TabButton ? button : null;
    }

    /// <param name="seconds">Real time, so that the blocker also goes away while the game is paused.</param>
    public void DestroyAfter(float seconds) => Run(DestroyAt(Time.Real + seconds));

    /// <summary>Stays for as long as the taps follow one another, within reason.</summary>
    private IEnumerator<Wait> OutlastTaps(float seconds, float seriesSeconds)
    {
        double end = Time.Real + seconds, lastEnd = Time.Real + MaxSeriesSeconds;
        while (Time.Real < Math.Min(end, lastEnd))
        {
            yield return Wait.Frame;
            end = Input.WasPressed ? Math.Max(end, Time.Real + seriesSeconds) : end;
        }

        Destroy();
    }

    private IEnumerator<Wait> LetPageOpen()
    {
        Button? button = null;
        yield return Wait.Until(() => Input.WasPressed && (button = FindPageButtonBehind(this)) != null);
        button!.Click();
    }

    private IEnumerator<Wait> DestroyAt(double realTime)
    {
        yield return Wait.Until(() => Time.Real >= realTime);
        Destroy();
    }
}

/*
 * Keeps one toast on a canvas that outlives scene changes and replays its animation whenever a
 * video is asked for in vain.
 */
using Engine;

namespace Game;

/// <summary>Shows a toast when no rewarded video is available.</summary>
public sealed class RewardedAdUIManager
{
    /// <summary>
    /// The toast rises and grows together for 0.7 seconds, rests for 2 and fades for 0.3, about 3
    /// seconds in all.
    /// </summary>
    private const float RiseSeconds = 0.7f, RestSeconds = 2, FadeSeconds = 0.3f, Rise = 100;

    private Element? _adsNotReadyCanvasGroup;
    private Sequence _adNotReadyTextSequence;

    /// <summary>Restarts the toast if it is already visible.</summary>
    public void ShowAdsNotReadyText()
    {
        // Built on first use, and again only if the old one was destroyed.
        if (!_adsNotReadyCanvasGroup.IsAlive())
        {
            _adsNotReadyCanvasGroup = MakeNote();
            Scenes.Add(new Canvas { Name = "Ads not ready", Order = CanvasOrder.Notifications, KeepAcrossScenes = true, Children = [_adsNotReadyCanvasGroup] });
        }

        var toast = _adsNotReadyCanvasGroup;
        // Stopped before the reset, or the earlier run would go on moving and fading the toast and
        // hide it too soon.
        _adNotReadyTextSequence.Kill();
        (toast.Active, toast.Alpha, toast.Position) = (true, 1, default);
        _adNotReadyTextSequence = Sequence.Of(toast)
            .Append(toast.SlideTo(new(0, Rise), RiseSeconds))
            .Join(toast.ScaleTo(1, RiseSeconds).From(0))
            .Interval(RestSeconds)
            .Append(toast.FadeTo(0, FadeSeconds))
            .OnComplete(() => toast.Active = false);
    }

    private static Kit.Plate MakeNote() => new("row_dark")
    {
        Size = new(760, 130),
        Children = [new Kit.Words("video".SpriteName() + " No video right now", 50) { Pin = Pin.Fill, Size = new(-60, -20) }],
    };
}

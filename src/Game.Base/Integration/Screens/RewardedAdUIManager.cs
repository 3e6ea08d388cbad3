using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Shows a toast when no rewarded video is available.</summary>
public sealed class RewardedAdUIManager
{
    private const float RiseDuration = 0.7f, HoldDuration = 2, FadeDuration = 0.3f, RiseDistance = 100;

    private Element? _adsNotReadyCanvasGroup;
    private Sequence _adNotReadyTextSequence;

    /// <summary>Restarts the toast if it is already visible.</summary>
    public void ShowAdsNotReadyText()
    {
        if (!_adsNotReadyCanvasGroup.IsAlive())
        {
            _adsNotReadyCanvasGroup = CreateToast();
            Scenes.Add(new Canvas { Name = "Ads not ready", Order = CanvasOrder.Notifications, KeepAcrossScenes = true, Children = [_adsNotReadyCanvasGroup] });
        }

        var toast = _adsNotReadyCanvasGroup;
        _adNotReadyTextSequence.Kill();
        toast.Active = true;
        toast.Alpha = 1;
        toast.Position = default;
        _adNotReadyTextSequence = Sequence.Of(toast)
            .Append(toast.SlideTo(new(0, RiseDistance), RiseDuration))
            .Join(toast.ScaleTo(1, RiseDuration).From(0))
            .Interval(HoldDuration)
            .Append(toast.FadeTo(0, FadeDuration))
            .OnComplete(() => toast.Active = false);
    }

    private static Kit.Panel CreateToast() => new("row_dark")
    {
        Size = new(760, 130),
        Children = [new Kit.Text("video".SpriteName() + " No video right now", 50) { Anchor = Anchor.Fill, Size = new(-60, -20) }],
    };
}

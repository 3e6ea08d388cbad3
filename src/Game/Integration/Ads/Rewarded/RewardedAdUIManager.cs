using Engine;

namespace Game;

/// <summary>Tells in passing that there is no video now.</summary>
public sealed class RewardedAdUIManager
{
    private const float RiseSeconds = 0.7f, RestSeconds = 2, FadeSeconds = 0.3f, Rise = 100;

    private Element? _adsNotReadyCanvasGroup;
    private Sequence _adNotReadyTextSequence;

    /// <summary>One that still plays begins anew.</summary>
    public void ShowAdsNotReadyText()
    {
        if (!_adsNotReadyCanvasGroup.IsAlive())
        {
            _adsNotReadyCanvasGroup = MakeNote();
            Scenes.Add(new Canvas { Name = "Ads not ready", Order = CanvasOrder.Notifications, KeepAcrossScenes = true, Children = [_adsNotReadyCanvasGroup] });
        }

        var note = _adsNotReadyCanvasGroup;
        _adNotReadyTextSequence.Kill();
        (note.Active, note.Alpha, note.Position) = (true, 1, default);
        _adNotReadyTextSequence = Sequence.Of(note)
            .Append(note.SlideTo(new(0, Rise), RiseSeconds))
            .Join(note.ScaleTo(1, RiseSeconds).From(0))
            .Interval(RestSeconds)
            .Append(note.FadeTo(0, FadeSeconds))
            .OnComplete(() => note.Active = false);
    }

    private static Kit.Plate MakeNote() => new("row_dark")
    {
        Size = new(760, 130),
        Children = [new Kit.Words("video".SpriteName() + " No video right now", 50) { Pin = Pin.Fill, Size = new(-60, -20) }],
    };
}

using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Extras;

/// <summary>An arrow that flashes while it rises or falls through its rest position.</summary>
public sealed class ValueChangeIndicator : Element
{
    private const float InitialDelay = 0.1f, FadeInDuration = 0.1f, StayDuration = 0.2f, FadeOutDuration = 0.1f, MovementAmount = 25;

    private readonly Kit.Icon _upgradeImage = new("arrow_up", 56);
    private readonly Kit.Icon _downgradeImage = new("arrow_down", 56);
    private Vector2 _initialPosition;
    private Sequence _sequence;

    public ValueChangeIndicator() => Children = [_upgradeImage, _downgradeImage];

    /// <summary>Takes the current position as the rest position.</summary>
    public void Setup()
    {
        _initialPosition = Position;
        ResetIndicator();
    }

    public void ResetIndicator()
    {
        _sequence.Kill();
        _upgradeImage.Alpha = 0;
        _downgradeImage.Alpha = 0;
        Position = _initialPosition;
    }

    public void Init(bool isUpgrade)
    {
        ResetIndicator();
        var image = isUpgrade ? _upgradeImage : _downgradeImage;
        var offset = new Vector2(0, isUpgrade ? MovementAmount : -MovementAmount);
        Position = _initialPosition - offset;
        _sequence = Sequence.Of(this)
            .Interval(InitialDelay)
            .Append(image.FadeTo(1, FadeInDuration).Ease(Ease.OutExpo))
            .Join(SlideTo(_initialPosition, FadeInDuration).Ease(Ease.OutExpo))
            .Interval(StayDuration)
            .Append(image.FadeTo(0, FadeOutDuration).Ease(Ease.InExpo))
            .Join(SlideTo(_initialPosition + offset, FadeOutDuration).Ease(Ease.InExpo));
    }

    protected override void OnDisabled() => _sequence.Kill();
}

using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A toast message that rises, holds and fades out.</summary>
public sealed class NotificationBoxLabel : Element
{
    /// <summary>Default hold time in seconds.</summary>
    public const float StayOnScreenDuration = 0.4f;

    public const float Height = 108, FadeDuration = 0.4f;

    private const float RiseDistance = 70;

    private readonly Kit.Text _infoTextMesh;
    private Sequence _sequence;

    public NotificationBoxLabel()
    {
        Anchor = Anchor.BottomLeft.WithCenterPivot();
        Size = new(880, Height);
        HitTest = HitTestMode.None;
        Add(new Kit.Panel("row_dark") { Anchor = Anchor.Fill });
        Add(_infoTextMesh = new Kit.Text(size: 42) { Anchor = Anchor.Fill, Size = new(-56, 0), Position = new(0, 3) });
    }

    public string Text => _infoTextMesh.Text;

    public void Setup()
    {
        Alpha = 0;
        Active = false;
    }

    /// <param name="position">In canvas coordinates.</param>
    public void Init(string text, Vector2 position, float stayOnScreenDuration)
    {
        _sequence.Kill();
        _infoTextMesh.Text = text;
        Active = true;
        _sequence = Sequence.Of(this)
            .Append(FadeTo(1, FadeDuration).From(0).Ease(Ease.InOutSine))
            .Join(SlideTo(position, FadeDuration).From(position - new Vector2(0, RiseDistance)).Ease(Ease.InOutSine))
            .Interval(stayOnScreenDuration)
            .Append(FadeTo(0, FadeDuration).Ease(Ease.InOutSine))
            .Join(SlideTo(position + new Vector2(0, RiseDistance), FadeDuration).Ease(Ease.InOutSine))
            .OnComplete(() => Active = false);
    }

    public void Exit()
    {
        _sequence.Kill();
        Active = false;
    }
}

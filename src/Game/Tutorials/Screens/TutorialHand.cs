using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>The pointing hand. Its position is that of the fingertip, in canvas coordinates.</summary>
public sealed class TutorialHand : Element
{
    private const float HandSize = 190, TiltDegrees = 24, PulseSeconds = 0.3f, DragStepSeconds = 0.4f;

    /// <summary>Keeps the finger off the middle of a button's text.</summary>
    private const float TipOffset = 26;

    private static readonly Vector2 _fingertip = new(0.38f, 0.9f);

    private readonly Kit.Icon _hand = new("hand", HandSize) { Pivot = _fingertip };
    private readonly Kit.Glow _ripple = new(200);
    private Sequence _handSequence;

    public TutorialHand()
    {
        Anchor = Anchor.BottomLeft;
        HitTest = HitTestMode.None;
        Active = false;
        Children = [_ripple, _hand];
    }

    /// <summary>The canvas area that the hand covers, roughly.</summary>
    public Rect Bounds => new(Position.X - HandSize / 2, Position.Y - (LocalScale.Y > 0 ? HandSize : 0), HandSize, HandSize);

    /// <summary>Pulses at a point. Near the bottom or right edge the hand is mirrored to stay on screen.</summary>
    public void PointAt(Vector2 position)
    {
        var mirror = new Vector2(position.X > Screen.Width - HandSize ? -1 : 1, position.Y < HandSize + TipOffset ? -1 : 1);
        Show(position + new Vector2(TipOffset, -TipOffset) * mirror, mirror);
        _ripple.Active = true;
        _handSequence = Sequence.Of(this)
            .Append(_hand.Punch(TransformChannel.Scale, new(0.1f), PulseSeconds))
            .Join(_ripple.ScaleTo(1.4f, 2 * PulseSeconds).From(0.2f))
            .Join(_ripple.FadeTo(0, 2 * PulseSeconds).From(1).Ease(Ease.InQuad))
            .Loop();
    }

    /// <summary>Repeats a drag gesture.</summary>
    public void Drag(Vector2 start, Vector2 end)
    {
        Show(start, Vector2.One);
        _ripple.Active = false;
        _handSequence = Sequence.Of(this)
            .Callback(() => Position = start)
            .Append(FadeTo(1, DragStepSeconds).From(0))
            .Append(SlideTo(end, DragStepSeconds))
            .Append(FadeTo(0, DragStepSeconds))
            .Loop();
    }

    public void Hide()
    {
        _handSequence.Kill();
        Active = false;
    }

    private void Show(Vector2 position, Vector2 mirror)
    {
        _handSequence.Kill();
        Position = position;
        LocalScale = new(mirror, 1);
        Alpha = 1;
        Active = true;
        _hand.LocalScale = Vector3.One;
        _hand.LocalAngles = new(0, 0, TiltDegrees);
    }
}

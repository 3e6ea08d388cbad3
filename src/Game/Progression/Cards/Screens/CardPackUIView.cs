using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The card pack: it flies in, floats and is sliced in two.</summary>
public sealed class CardPackUIView : Element
{
    private const float ArrivalSeconds = 0.3f, SliceDelay = 0.15f, SliceSeconds = 0.5f;

    private readonly Element _body = new();
    private readonly Element _upper;
    private readonly Element _lower;
    private readonly Kit.Glow _blade = new(1, 0);
    private Sequence _motion;

    public CardPackUIView()
    {
        _upper = new Kit.Icon("card_pack_top", 150);
        _lower = new Kit.Icon("card_pack_body", 600);
        _blade.Size = new(1500, 110);
        HitTest = HitTestMode.None;
        _body.AddChildren(_lower, _upper);
        Children = [_body, _blade];
    }

    /// <param name="seconds">Time until the pack opens by itself.</param>
    public void Arrive(float seconds)
    {
        _motion.Kill();
        _upper.Position = new(0, 292);
        _lower.Position = new(0, -70);
        _blade.Position = new(0, 224);
        _upper.LocalAngles = _lower.LocalAngles = Vector3.Zero;
        _body.Alpha = 1;
        _blade.Alpha = 0;
        _motion = Sequence.Of(this)
            .Append(_body.SlideTo(Vector2.Zero, ArrivalSeconds).From(new Vector2(0, -1400)).Ease(Ease.OutBack))
            .Append(_body.SlideTo(new(0, 36), (seconds - ArrivalSeconds) / 2).Ease(Ease.InOutSine).Loop(2, LoopMode.Yoyo));
    }

    public Sequence SliceCardPack()
    {
        _motion.Kill();
        return _motion = Sequence.Of(this)
            .Append(_blade.ScaleTo(Vector3.One, SliceDelay).From(new Vector3(0, 1, 1)))
            .Join(_blade.FadeTo(0, 0.4f).From(1).Ease(Ease.InQuad))
            .Insert(SliceDelay, _upper.SlideTo(new(800, 1300), SliceSeconds).Ease(Ease.Linear))
            .Join(_upper.RotateBy(new(0, 0, -120), SliceSeconds))
            .Join(_lower.SlideTo(new(120, -1600), SliceSeconds).Ease(Ease.InQuad))
            .Join(_lower.RotateBy(new(0, 0, 20), SliceSeconds))
            .Join(_body.FadeTo(0, SliceSeconds).Ease(Ease.InQuart));
    }
}

using Engine;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A collection card that can pulse and lie face down.</summary>
public class FlipCard : Kit.Card
{
    private readonly Kit.Panel _back;
    private Tween _pulse;

    public FlipCard() => _back = Add(new Kit.Panel("frame_purple")
    {
        Anchor = Anchor.Fill,
        Active = false,
        Children = [new Kit.Glow(320, 0.5f), new Kit.Icon("star", 170)],
    });

    public bool IsFaceDown
    {
        get => _back.Active;
        set
        {
            _back.Active = value;
            _back.SiblingIndex = int.MaxValue;
            foreach (var child in Children.OfType<Element>())
            {
                child.Visible = child == _back || !value; // tags reach over the edge, where the back does not cover them
            }
        }
    }

    public void PlayScaleUpTween()
    {
        _pulse.Complete();
        _pulse = ScaleTo(LocalScale * 1.1f, 0.3f).Loop(2, LoopMode.Yoyo);
    }
}

using Engine;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A card that can pulse, to point out what a purchase has changed.</summary>
public class CollectionCard : Kit.Card
{
    private Tween _pulse;

    public void PlayScaleUpTween()
    {
        _pulse.Complete();
        _pulse = ScaleTo(LocalScale * 1.1f, 0.3f).Loop(2, LoopMode.Yoyo);
    }
}

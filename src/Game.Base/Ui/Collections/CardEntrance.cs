using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>The animation with which the cards of a collection rise and fade in, one after another.</summary>
public static class CardEntrance
{
    private const float RiseDistance = 67.5f, RiseSeconds = 0.2f, FadeSeconds = 0.3f, StaggerSeconds = 0.02f;

    /// <param name="card">Must rest at position zero in its parent.</param>
    /// <param name="index">The card's index in its list, which sets the delay.</param>
    public static Sequence Play(Element card, int index)
    {
        card.Position = new(0, -RiseDistance);
        card.Alpha = 0;
        return Sequence.Of(card)
            .Interval(StaggerSeconds * index)
            .Append(card.FadeTo(1, FadeSeconds).Ease(Ease.InOutSine))
            .Join(card.SlideTo(Vector2.Zero, RiseSeconds).Ease(Ease.InOutSine));
    }
}

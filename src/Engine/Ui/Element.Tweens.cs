/*
 * Animates an element through its public property setters, so a changed value also triggers their
 * invalidation.
 */
using System.Numerics;

namespace Engine;

/// <summary>Tween shortcuts for UI elements.</summary>
public partial class Element
{
    /// <summary>Tweens the anchored position.</summary>
    public Tween SlideTo(Vector2 position, float seconds) =>
        Tween.To(this, static element => element.Position, static (element, value) => element.Position = value, position, seconds);

    /// <summary>
    /// Descendants fade too, since ActualAlpha multiplies the alphas up the parent chain.
    /// </summary>
    public Tween FadeTo(float alpha, float seconds) =>
        Tween.To(this, static element => element.Alpha, static (element, alpha) => element.Alpha = alpha, alpha, seconds);
}

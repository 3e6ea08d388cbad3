using System.Numerics;

namespace Engine;

/// <summary>The usual motions of an element.</summary>
public partial class Element
{
    /// <summary>Move it, counted from its anchors.</summary>
    public Tween SlideTo(Vector2 position, float seconds) =>
        Tween.To(this, static element => element.Position, static (element, place) => element.Position = place, position, seconds);

    public Tween FadeTo(float alpha, float seconds) =>
        Tween.To(this, static element => element.Alpha, static (element, alpha) => element.Alpha = alpha, alpha, seconds);
}

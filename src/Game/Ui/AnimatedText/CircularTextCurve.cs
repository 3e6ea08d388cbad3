/*
 * While enabled, hooks Bend into the label's Shaping event, and calls Reshape when the radius
 * changes or the component is switched on or off. Each visible letter is turned and moved as a
 * whole, so its shape stays undistorted.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Bends the label that it stands on along a circle, whose centre lies below: the middle stays, the ends drop.</summary>
public sealed class CircularTextCurve : Component
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            OnCurvePropertyChanged();
        }
    } = 360;

    private Label Label => (Label)Object;

    /// <summary>Bend the text anew.</summary>
    public void OnCurvePropertyChanged()
    {
        // Radius can be set before the component is active, as in an object initializer; OnEnabled
        // then does the reshaping.
        if (ActiveInScene)
        {
            Label.Reshape();
        }
    }

    protected override void OnEnabled()
    {
        Label.Shaping += Bend;
        OnCurvePropertyChanged();
    }

    protected override void OnDisabled()
    {
        Label.Shaping -= Bend;
        Label.Reshape();
    }

    private void Bend(Span<Letter> letters)
    {
        foreach (ref var letter in letters)
        {
            if (!letter.IsVisible)
            {
                continue;
            }

            var foot = new Vector2((letter.BottomLeft.X + letter.BottomRight.X) / 2, letter.Baseline);
            // Using foot.X as arc length keeps the spacing along the baseline. With Radius 360,
            // baseline 0 and foot.X 90, the angle is 0.25 radians and the foot lands near (89.1,
            // -11.2).
            float radius = Radius + letter.Baseline, angle = foot.X / radius;
            var turn = Matrix3x2.CreateTranslation(-foot) * Matrix3x2.CreateRotation(-angle) *
                Matrix3x2.CreateTranslation(radius * MathF.Sin(angle), radius * MathF.Cos(angle) - Radius);
            letter.BottomLeft = Vector2.Transform(letter.BottomLeft, turn);
            letter.TopLeft = Vector2.Transform(letter.TopLeft, turn);
            letter.TopRight = Vector2.Transform(letter.TopRight, turn);
            letter.BottomRight = Vector2.Transform(letter.BottomRight, turn);
        }
    }
}

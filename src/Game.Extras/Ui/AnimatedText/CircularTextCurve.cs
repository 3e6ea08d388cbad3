/*
 * Hooks into its label's letter geometry while enabled and moves each visible letter onto an arc.
 * Changing the radius or toggling the component invalidates the letters, so that they are rebuilt
 * with or without Bend.
 */
using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>Bends its label along a circle whose centre lies below the text.</summary>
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

    /// <summary>Rebuilds the label's geometry with the current radius.</summary>
    public void OnCurvePropertyChanged()
    {
        // While inactive there is nothing to refresh, as OnEnabled invalidates the letters later.
        if (ActiveInScene)
        {
            Label.InvalidateLetters();
        }
    }

    protected override void OnEnabled()
    {
        Label.LetterModifier += Bend;
        OnCurvePropertyChanged();
    }

    protected override void OnDisabled()
    {
        Label.LetterModifier -= Bend;
        Label.InvalidateLetters();
    }

    private void Bend(Span<Letter> letters)
    {
        foreach (ref var letter in letters)
        {
            if (!letter.IsVisible)
            {
                continue;
            }

            var pivot = new Vector2((letter.BottomLeft.X + letter.BottomRight.X) / 2, letter.Baseline);
            float radius = Radius + letter.Baseline;
            // Distance along the baseline becomes arc length. With radius 360 and baseline 0, a
            // letter centred at x = 180 gets 0.5 radians, moves to about (172.6, -44.1) and is
            // turned clockwise by that angle.
            float angle = pivot.X / radius;
            var transform = Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateRotation(-angle) *
                Matrix3x2.CreateTranslation(radius * MathF.Sin(angle), radius * MathF.Cos(angle) - Radius);
            letter.BottomLeft = Vector2.Transform(letter.BottomLeft, transform);
            letter.TopLeft = Vector2.Transform(letter.TopLeft, transform);
            letter.TopRight = Vector2.Transform(letter.TopRight, transform);
            letter.BottomRight = Vector2.Transform(letter.BottomRight, transform);
        }
    }
}

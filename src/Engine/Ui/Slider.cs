using System.Numerics;

namespace Engine;

/// <summary>A value between two ends: a bar that shows it, and a knob if the player may move it.</summary>
public class Slider : Element
{
    private float min, max = 1, wanted;

    public float Min
    {
        get => min;
        set => Change(value, max, wanted);
    }

    public float Max
    {
        get => max;
        set => Change(min, value, wanted);
    }

    /// <summary>Between the ends. One set before them is remembered until they allow it.</summary>
    public float Value
    {
        get => Math.Clamp(wanted, min, MathF.Max(min, max));
        set => Change(min, max, value);
    }

    /// <summary>The value changed, by the player or by code.</summary>
    public Action<float>? Moved { get; set; }

    /// <summary>The player may move it. Off for bars that only show something.</summary>
    public bool Movable { get; set; }

    /// <summary>A child that reaches from the left end to the value. An image with a sprite is cut off there instead of squeezed.</summary>
    public Element? Bar
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>A child that stands at the value.</summary>
    public Element? Knob
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>How far the value is between the ends, from 0 to 1.</summary>
    public float Share => max > min ? (Value - min) / (max - min) : 0;

    internal override bool TakesPresses => Movable || base.TakesPresses;

    internal override bool TakesDrag(Vector2 way) => (Movable && CanInteract) || base.TakesDrag(way);

    internal override void HearPress(Touch touch)
    {
        Follow(touch);
        base.HearPress(touch);
    }

    internal override void HearDrag(Touch touch)
    {
        Follow(touch);
        base.HearDrag(touch);
    }

    private void Follow(Touch touch)
    {
        if (Movable && CanInteract)
        {
            var point = ToLocal(new(touch.Position, 0));
            var area = Rectangle;
            Value = min + (max - min) * Math.Clamp((point.X - area.X) / MathF.Max(area.Width, 0.001f), 0, 1);
        }
    }

    private void Change(float nextMin, float nextMax, float nextWanted)
    {
        float before = Value;
        (min, max, wanted) = (nextMin, nextMax, nextWanted);
        Show();
        if (Value != before)
        {
            Moved?.Invoke(Value);
        }
    }

    private void Show()
    {
        if (Bar != null)
        {
            Bar.AnchorMax = Bar.AnchorMax with { X = Share };
        }

        if (Knob != null)
        {
            (Knob.AnchorMin, Knob.AnchorMax) = (Knob.AnchorMin with { X = Share }, Knob.AnchorMax with { X = Share });
        }
    }
}

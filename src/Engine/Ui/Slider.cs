using System.Numerics;

namespace Engine;

/// <summary>A slider or progress bar.</summary>
public class Slider : Element
{
    private float min, max = 1, unclampedValue;

    public float Min
    {
        get => min;
        set => Change(value, max, unclampedValue);
    }

    public float Max
    {
        get => max;
        set => Change(min, value, unclampedValue);
    }

    /// <summary>Clamped to the range when read, so the value may be set before Min and Max.</summary>
    public float Value
    {
        get => Math.Clamp(unclampedValue, min, MathF.Max(min, max));
        set => Change(min, max, value);
    }

    /// <summary>Raised for changes made by the player or by code.</summary>
    public Action<float>? Moved { get; set; }

    /// <summary>True if the player can drag the value; false for progress bars.</summary>
    public bool Movable { get; set; }

    /// <summary>A child stretched from the left end to the value.</summary>
    public Element? Bar
    {
        get;
        set
        {
            field = value;
            UpdateVisuals();
        }
    }

    /// <summary>A child positioned at the value.</summary>
    public Element? Knob
    {
        get;
        set
        {
            field = value;
            UpdateVisuals();
        }
    }

    /// <summary>The value mapped to [0, 1].</summary>
    public float Share => max > min ? (Value - min) / (max - min) : 0;

    internal override bool TakesPresses => Movable || base.TakesPresses;

    internal override bool TakesDrag(Vector2 way) => (Movable && CanInteract) || base.TakesDrag(way);

    internal override void HearPress(Touch touch)
    {
        SetValueFromTouch(touch);
        base.HearPress(touch);
    }

    internal override void HearDrag(Touch touch)
    {
        SetValueFromTouch(touch);
        base.HearDrag(touch);
    }

    private void SetValueFromTouch(Touch touch)
    {
        if (Movable && CanInteract)
        {
            var point = ToLocal(new(touch.Position, 0));
            var area = Rectangle;
            Value = min + (max - min) * Math.Clamp((point.X - area.X) / MathF.Max(area.Width, 0.001f), 0, 1);
        }
    }

    private void Change(float nextMin, float nextMax, float nextValue)
    {
        float before = Value;
        (min, max, unclampedValue) = (nextMin, nextMax, nextValue);
        UpdateVisuals();
        if (Value != before)
        {
            Moved?.Invoke(Value);
        }
    }

    private void UpdateVisuals()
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

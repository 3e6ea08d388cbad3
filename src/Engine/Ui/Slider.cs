using System.Numerics;

namespace Engine;

/// <summary>A slider or progress bar.</summary>
public class Slider : Element
{
    private float _min, _max = 1, _unclampedValue;

    public float Min
    {
        get => _min;
        set => Change(value, _max, _unclampedValue);
    }

    public float Max
    {
        get => _max;
        set => Change(_min, value, _unclampedValue);
    }

    /// <summary>Clamped to the range when read, so the value may be set before Min and Max.</summary>
    public float Value
    {
        get => Math.Clamp(_unclampedValue, _min, MathF.Max(_min, _max));
        set => Change(_min, _max, value);
    }

    /// <summary>Raised for changes made by the player or by code.</summary>
    public Action<float>? ValueChanged { get; init; }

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
    public float NormalizedValue => _max > _min ? (Value - _min) / (_max - _min) : 0;

    internal override bool HandlesPress => Movable || base.HandlesPress;

    internal override bool HandlesDrag(Vector2 way) => (Movable && CanInteract) || base.HandlesDrag(way);

    internal override void HandlePress(Touch touch)
    {
        SetValueFromTouch(touch);
        base.HandlePress(touch);
    }

    internal override void HandleDrag(Touch touch)
    {
        SetValueFromTouch(touch);
        base.HandleDrag(touch);
    }

    private void SetValueFromTouch(Touch touch)
    {
        if (Movable && CanInteract)
        {
            var point = ToLocal(new(touch.Position, 0));
            var area = Rectangle;
            Value = _min + (_max - _min) * Math.Clamp((point.X - area.X) / MathF.Max(area.Width, 0.001f), 0, 1);
        }
    }

    private void Change(float nextMin, float nextMax, float nextValue)
    {
        float before = Value;
        _min = nextMin;
        _max = nextMax;
        _unclampedValue = nextValue;
        UpdateVisuals();
        if (Value != before)
        {
            ValueChanged?.Invoke(Value);
        }
    }

    private void UpdateVisuals()
    {
        if (Bar != null)
        {
            Bar.AnchorMax = Bar.AnchorMax with { X = NormalizedValue };
        }

        if (Knob != null)
        {
            Knob.AnchorMin = Knob.AnchorMin with { X = NormalizedValue };
            Knob.AnchorMax = Knob.AnchorMax with { X = NormalizedValue };
        }
    }
}

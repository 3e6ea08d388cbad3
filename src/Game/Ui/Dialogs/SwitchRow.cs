using System.Numerics;
using Engine;

namespace Game;

/// <summary>An on/off row of the settings dialog.</summary>
internal sealed class SwitchRow : Kit.Plate
{
    private readonly Kit.Icon _icon;

    /// <param name="onToggled">Called when the player taps the switch, which animates by itself.</param>
    public SwitchRow(string icon, string name, Action onToggled)
        : base("row")
    {
        (Size, FlexibleSize) = (new(0, 120), Vector2.UnitX);
        Children =
        [
            _icon = new Kit.Icon(icon, 88).Middle(72, 57),
            new Kit.Sentence(name, 46) { Align = Pin.Left }.At(142, 20, 400, 76),
            Switch = new Kit.Toggle { Switched = _ => onToggled() }.Around(652, 57, 132, 72),
        ];
    }

    public Kit.Toggle Switch { get; }

    /// <summary>Sets the state without animation.</summary>
    public void Show(bool isOn)
    {
        Switch.Show(isOn);
        Slide(isOn);
    }

    public void Slide(bool isOn)
    {
        if (Switch.IsOn != isOn)
        {
            Switch.SlideTo(isOn); // changed by code rather than by a tap
        }

        _icon.Color = isOn ? Color.White : Kit.Asleep;
    }
}

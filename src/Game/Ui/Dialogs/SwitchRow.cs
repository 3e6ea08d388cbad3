using System.Numerics;
using Engine;

namespace Game;

/// <summary>A line of the settings: something that is on or off.</summary>
internal sealed class SwitchRow : Kit.Plate
{
    private readonly Kit.Icon _icon;

    /// <param name="switched">The player pressed the switch; it moves by itself.</param>
    public SwitchRow(string icon, string name, Action switched)
        : base("row")
    {
        (Size, FlexibleSize) = (new(0, 120), Vector2.UnitX);
        Children =
        [
            _icon = new Kit.Icon(icon, 88).Middle(72, 57),
            new Kit.Sentence(name, 46) { Align = Pin.Left }.At(142, 20, 400, 76),
            Switch = new Kit.Toggle { Switched = _ => switched() }.Around(652, 57, 132, 72),
        ];
    }

    public Kit.Toggle Switch { get; }

    /// <summary>Stand there at once.</summary>
    public void Show(bool isOn)
    {
        Switch.Show(isOn);
        Slide(isOn);
    }

    public void Slide(bool isOn)
    {
        if (Switch.IsOn != isOn)
        {
            Switch.SlideTo(isOn); // it wasn't the switch itself that was pressed
        }

        _icon.Color = isOn ? Color.White : Kit.Asleep;
    }
}

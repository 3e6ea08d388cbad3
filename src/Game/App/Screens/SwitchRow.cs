using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.App.Screens;

/// <summary>An on/off row of the settings dialog.</summary>
internal sealed class SwitchRow : Kit.Panel
{
    private readonly Kit.Icon _icon;

    /// <param name="onToggled">Called when the player taps the switch, which animates by itself.</param>
    public SwitchRow(string icon, string name, Action onToggled)
        : base("row")
    {
        Size = new(0, 120);
        FlexibleSize = Vector2.UnitX;
        Children =
        [
            _icon = new Kit.Icon(icon, 88).CenterAt(72, 57),
            new Kit.Paragraph(name, 46) { Align = Anchor.Left }.At(142, 20, 400, 76),
            Switch = new Kit.Toggle { ValueChanged = _ => onToggled() }.CenterAt(652, 57, 132, 72),
        ];
    }

    public Kit.Toggle Switch { get; }

    /// <summary>Sets the state without animation.</summary>
    public void SetIsOn(bool isOn)
    {
        Switch.SetIsOn(isOn);
        SlideTo(isOn);
    }

    public void SlideTo(bool isOn)
    {
        if (Switch.IsOn != isOn)
        {
            Switch.SlideTo(isOn); // changed by code rather than by a tap
        }

        _icon.Color = isOn ? Color.White : Kit.DisabledTint;
    }
}

using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>What a gate offers: the icon of the home screen's upgrade button, its name and the value.</summary>
public sealed class GateSign : Canvas
{
    private const float IconSize = 142, ColumnX = 66, ColumnWidth = 236;

    private readonly Image _icon = new() { Anchor = Anchor.Center, Size = new(IconSize), Position = new(-122, 0) };
    private readonly Label _name = CreateLabel(size: 54, y: 58);
    private readonly Label _value = CreateLabel(size: 124, y: -30);
    private int _shownValue = int.MinValue;

    public GateSign()
    {
        IsWorldSpace = true;
        Size = new(400, 190);
        Children = [_icon, _name, _value];
    }

    public string Upgrade => _name.Text;

    public void ShowUpgrade(UpgradeType type) => (_icon.Sprite, _name.Text) = type switch
    {
        UpgradeType.FireRate => (Assets.Get<Sprite>("upgrade_fire_rate"), "Fire Rate"),
        UpgradeType.Range => (Assets.Get<Sprite>("upgrade_range"), "Range"),
        UpgradeType.Income => (Assets.Get<Sprite>("upgrade_income"), "Income"),
        _ => throw new InvalidDataException($"A gate can't give {type}."),
    };

    public void ShowValue(float value)
    {
        // A gate that gives or takes something never reads 0.
        int rounded = MathF.Abs(value) < 0.5f ? MathF.Sign(value) : (int)MathF.Round(value);
        if (rounded != _shownValue)
        {
            _shownValue = rounded;
            _value.WriteNumber(Math.Abs(rounded), rounded > 0 ? "+" : rounded < 0 ? "-" : "", "0.0");
        }
    }

    private static Label CreateLabel(float size, float y) => new()
    {
        Anchor = Anchor.Center,
        Position = new(ColumnX, y),
        Size = new(ColumnWidth, size * 1.4f),
        FontSize = size,
        AutoSize = new(size / 2, size),
    };
}

using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate's value, with the type of its upgrade above it and the type's icon beside it.</summary>
public sealed class GateLabel : Canvas
{
    private const float IconSize = 134, ColumnX = 68, ColumnWidth = 300;

    private const float MetresPerUnit = 0.0085f;

    private readonly Image _icon = new() { Anchor = Anchor.Center, Size = new(IconSize), Position = new(-149, 0) };
    private readonly Label _type = CreateLabel(size: 54, y: 58);
    private readonly Label _value = CreateLabel(size: 130, y: -28);

    public GateLabel()
    {
        IsWorldSpace = YieldsToNearer = true;
        Size = new(436, 190);
        LocalPosition = new(0, 1.9f, -0.8f); // before the wall of a locked gate
        Children = [_icon, _type, _value];
    }

    /// <summary>Gives the signs of narrow and wide gates the same size, so that both of a pair can be read at once.</summary>
    public void FitTo(BaseGate gate) => LocalScale = new(MetresPerUnit / gate.LocalScale.X);

    public void ShowType(UpgradeType type)
    {
        (_type.Text, string icon) = type switch
        {
            UpgradeType.FireRate => ("Fire Rate", "upgrade_fire_rate"),
            UpgradeType.Range => ("Range", "upgrade_range"),
            UpgradeType.Income => ("Income", "upgrade_income"),
            _ => throw new InvalidDataException($"A gate can't give {type}."),
        };
        _icon.Sprite = Assets.Get<Sprite>(icon);
    }

    public void ShowValue(float value) =>
        _value.WriteNumber(MathF.Round(MathF.Abs(value)), "0.0", prefix: value > 0 ? "+" : value < 0 ? "-" : "");

    private static Label CreateLabel(float size, float y) => new()
    {
        Anchor = Anchor.Center,
        Position = new(ColumnX, y),
        Size = new(ColumnWidth, size * 1.4f),
        FontSize = size,
        AutoSize = new(size / 2, size),
    };
}

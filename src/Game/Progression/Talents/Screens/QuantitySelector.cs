/*
 * Holds a whole number within an inclusive range and moves it by one per press. Init has to set
 * the range first. Step doesn't clamp; the range holds because SetValue disables the button at
 * each end.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A number between a minus and a plus button.</summary>
public sealed class QuantitySelector : Element
{
    private readonly Kit.Button _decrementerButton, _incrementerButton;
    private readonly Kit.Text _valueLabel = new(size: 64) { Anchor = Anchor.Fill };
    private int _minValue, _maxValue;

    public QuantitySelector()
    {
        Size = new(520, 116);
        Children =
        [
            new Kit.Panel("row_dark") { Children = [_valueLabel] }.At(136, 4, 248, 108),
            _decrementerButton = new Kit.Button(UIColor.Blue, "-", 76) { OnClick = () => Step(-1) }.At(0, 0, 120, 116),
            _incrementerButton = new Kit.Button(UIColor.Blue, "+", 76) { OnClick = () => Step(1) }.At(400, 0, 120, 116),
        ];
    }

    public event Action? OnValueChanged;

    public int CurrentValue { get; private set; }

    public void Init(int min, int max, int start)
    {
        (_minValue, _maxValue) = (min, max);
        // A start outside the range falls back to the minimum, not to the nearer end: Init(1, 10,
        // 12) gives 1. No event is raised, so the owner reads CurrentValue itself.
        SetValue(start < min || start > max ? min : start);
    }

    private void Step(int step)
    {
        SetValue(CurrentValue + step);
        // Raised after the value and the buttons are up to date, so listeners can read
        // CurrentValue.
        OnValueChanged?.Invoke();
    }

    private void SetValue(int value)
    {
        CurrentValue = value;
        _valueLabel.Text = $"{value}";
        _decrementerButton.Interactable = value > _minValue;
        _incrementerButton.Interactable = value < _maxValue;
    }
}

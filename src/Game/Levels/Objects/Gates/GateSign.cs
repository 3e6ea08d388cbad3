using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>What a gate offers: the icon of the home screen's upgrade button, its name, and how much the player's stat will change.</summary>
public sealed class GateSign : Canvas
{
    private const float IconSize = 142, ColumnX = 66, ColumnWidth = 252, NoteY = 128, NoteSize = 58, MaxPercentage = 999;
    private const string Damage = "Damage";

    private static readonly Color _turnedColor = Color.FromHex("#2F9BFF"); // of a good gate's panel

    /// <summary>Covers the panel of a bad gate from the left, as far as shots have turned it.</summary>
    private readonly Image _turned = new() { Anchor = Anchor.Center, Size = new(384, 168), Color = _turnedColor, Fill = 0 };

    private readonly ChosenFrame _chosenFrame = new();
    private readonly Image _icon = new() { Anchor = Anchor.Center, Size = new(IconSize), Position = new(-122, 0) };
    private readonly Label _name = CreateLabel(size: 54, y: 58);
    private readonly Label _value = CreateLabel(size: 124, y: -30);
    private readonly Label _note = new()
    {
        Anchor = Anchor.Center,
        Position = new(0, -NoteY),
        Size = new(390, 80),
        FontSize = NoteSize,
        AutoSize = new(NoteSize / 2, NoteSize),
    };
    private Sprite? _upgradeIcon;
    private string _use = "";
    private int _shownPercentage = int.MinValue;

    public GateSign()
    {
        IsWorldSpace = true;
        LocalPosition = new(0, 1.8f, -0.3f);
        YieldsToNearer = HasBackground = true;
        Size = new(400, 190);
        Children = [_turned, _chosenFrame, _icon, _name, _note, _value];
    }

    /// <summary>Hard eras raise the income of diamonds.</summary>
    public static string IncomeIcon => RaisesDiamonds ? "diamond" : "upgrade_income";

    private static bool RaisesDiamonds => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Diamond;

    /// <summary>For everything that makes the crowd stronger, so that it can be compared with the gates.</summary>
    /// <param name="gain">0.1 for a tenth more.</param>
    public static void WriteDamage(Label label, float gain) => label.Write($"{Damage} +{ToPercentage(gain)}%");

    /// <summary>Draws the sign over what stands before it: not in the menu, whose low camera looks through the nearest objects at the gates.</summary>
    public void Present() => IsInFront = IsProminent = true;

    /// <summary>Shows beforehand whether the crowd will take the gate.</summary>
    /// <param name="isPassed">True once the crowd hides the gate.</param>
    public void Mark(bool isChosen, bool isPassed)
    {
        _chosenFrame.IsShown = isChosen && !isPassed;
        IsInFront &= !isPassed;
        IsProminent &= !isPassed;
    }

    /// <summary>The offer must be readable before a wall in front of the gate is broken.</summary>
    public void PutBeforeWall()
    {
        LocalPosition = new(0, 2, -0.8f);
        _note.Position = new(0, NoteY); // the wall's health stands below
    }

    /// <summary>The whole offer in words, to repeat it when the gate is passed.</summary>
    public int Write(Span<char> text)
    {
        text.TryWrite($"{_name.Text} {(_shownPercentage > 0 ? "+" : "")}{_shownPercentage}%", out int length);
        return length;
    }

    public void ShowUpgrade(UpgradeType type) => (_upgradeIcon, _name.Text, _use) = type switch
    {
        UpgradeType.FireRate => (Assets.Get<Sprite>("upgrade_fire_rate"), "Fire Rate", Damage),
        UpgradeType.Range => (Assets.Get<Sprite>("upgrade_range"), "Range", Damage),
        UpgradeType.Income => (Assets.Get<Sprite>(IncomeIcon), "Income", RaisesDiamonds ? "Diamonds" : "Coins"),
        _ => throw new InvalidDataException($"A gate can't give {type}."),
    };

    /// <summary>For a gate that changes the size of the crowd.</summary>
    public void ShowWarriors(int count)
    {
        (_icon.Sprite, _name.Text) = (Assets.Get<Sprite>("warriors"), "Warriors");
        _value.Text = $"{(count > 0 ? "+" : "")}{count}";
    }

    /// <summary>For the gate that doubles the shots.</summary>
    public void ShowShots(int factor) =>
        (_icon.Sprite, _name.Text, _value.Text) = (Assets.Get<Sprite>("upgrade_fire_rate"), "Shots", $"x{factor}");

    /// <param name="gain">0.1 for a tenth more.</param>
    public void NoteDamage(float gain) => WriteDamage(_note, gain);

    /// <summary>
    /// Says below the offer what grows, and by how much. Everything that makes the crowd stronger uses the same words, so that it can be compared.
    /// </summary>
    /// <param name="gain">0.1 for a tenth more.</param>
    public void NoteUse(float gain)
    {
        SetLook(_upgradeIcon, Color.White);
        _note.Write($"{_use} +{Math.Max(_shownPercentage, ToPercentage(gain))}%");
    }

    /// <summary>Says what shots make of a bad gate.</summary>
    /// <param name="change">0.1 for a tenth more.</param>
    /// <param name="progress">From 0 to 1.</param>
    public void OfferTurn(float change, float progress)
    {
        SetLook(_upgradeIcon, RunFloatingTexts.Gain.Color, progress);
        _note.Write($"Shoot: +{(int)MathF.Round(change * 100)}%!");
    }

    /// <summary>For a bad gate that no shots make better.</summary>
    public void WarnOff()
    {
        SetLook(Assets.Get<Sprite>("prohibited"), RunFloatingTexts.Loss.Color);
        _note.Text = "Avoid!";
    }

    public void ClearNote()
    {
        SetLook(_upgradeIcon, Color.White);
        _note.Text = "";
    }

    /// <param name="change">0.1 for a tenth more.</param>
    public void ShowChange(float change)
    {
        // A gate that gives or takes something never reads 0.
        float percentage = Math.Clamp(change * 100, -MaxPercentage, MaxPercentage);
        int rounded = MathF.Abs(percentage) < 0.5f ? MathF.Sign(percentage) : (int)MathF.Round(percentage);
        if (rounded != _shownPercentage)
        {
            _shownPercentage = rounded;
            _value.Write($"{(rounded > 0 ? "+" : "")}{rounded}%");
        }
    }

    protected override void Update() => _name.Active = _note.Active = RoadSign.IsReadable(this);

    private static int ToPercentage(float gain) => (int)MathF.Round(MathF.Min(gain * 100, MaxPercentage));

    private void SetLook(Sprite? icon, Color noteColor, float turned = 0) => (_icon.Sprite, _note.Color, _turned.Fill) = (icon, noteColor, turned);

    private static Label CreateLabel(float size, float y) => new()
    {
        Anchor = Anchor.Center,
        Position = new(ColumnX, y),
        Size = new(ColumnWidth, size * 1.4f),
        FontSize = size,
        AutoSize = new(size / 2, size),
    };
}

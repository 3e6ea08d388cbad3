using Engine;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>What one side of the road offers: an icon, a name, and in large figures how much stronger the crowd will be.</summary>
public class OfferSign : RoadSign
{
    /// <summary>Of what takes long to work out, in seconds.</summary>
    internal const float RefreshInterval = 0.2f;

    /// <summary>The sign appears when the crowd is a little nearer, in metres. The number on a gate never falls from then on.</summary>
    internal const float SightDistance = 50;

    protected const string MeetingTitle = "Meet it here";

    /// <summary>In metres. An object that will slide further has left its sign.</summary>
    private const float MinWayToMeet = 1.5f;

    private const float PlateFadeWay = 0.5f; // in metres

    private const float IconSize = 134, ColumnX = 66, ColumnWidth = 262, MaxPercentage = 999;

    private static readonly Color _goodColor = Color.FromHex("#2F9BFF"); // of a good gate's panel
    private static readonly Color _hopelessColor = Color.FromHex("#5A1626");

    /// <summary>Covers the panel of a bad gate: from the left as far as the approach has turned it, or all of one that won't turn.</summary>
    private readonly Image _cover = new() { Anchor = Anchor.Center, Size = new(384, 168), Fill = 0 };

    private readonly ChosenFrame _chosenFrame = new();
    private readonly Image _icon = new() { Anchor = Anchor.Center, Size = new(IconSize), Position = new(-126, 0) };
    private readonly Label _value = CreateLabel(size: 130, y: -28);
    private Sprite? _upgradeIcon;
    private string _upgrade = "";
    private int _shownPercentage = int.MinValue;
    private float _shownValue = float.NaN;

    public OfferSign()
    {
        LocalPosition = new(0, 1.8f, -0.3f);
        HasBackground = true;
        Size = new(400, 190);
        Children = [Plate, _cover, _chosenFrame, _icon, Title, _value];
    }

    /// <summary>Hard eras raise the income of diamonds.</summary>
    public static string IncomeIcon => GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType == CurrencyType.Diamond ? "diamond" : "upgrade_income";

    /// <summary>Above the figures, in small print.</summary>
    protected Label Title { get; } = CreateLabel(size: 54, y: 58);

    /// <summary>Lies under a sign that isn't on a panel.</summary>
    protected Image Plate { get; } = new() { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>("button_blue"), Alpha = 0 };

    /// <summary>True while the object that it belongs to is elsewhere, because it slides.</summary>
    protected bool IsAside => MathF.Abs(LocalPosition.X) > MinWayToMeet;

    /// <summary>Draws the sign over what stands before it: not in the menu, whose low camera looks through the nearest objects at the gates.</summary>
    public void Present() => IsInFront = IsProminent = true;

    /// <summary>Shows beforehand whether the crowd will take the offer.</summary>
    /// <param name="isPassed">True once the crowd hides it.</param>
    public void Mark(bool isChosen, bool isPassed)
    {
        _chosenFrame.IsShown = isChosen && !isPassed;
        IsInFront &= !isPassed;
        IsProminent &= !isPassed;
    }

    /// <summary>Moves the sign of a gate to where the crowd will meet it. It lies on a plate there, until the gate's panel arrives.</summary>
    /// <returns>How far it is from the panel, in metres.</returns>
    public float LeavePanel(float meetingX)
    {
        StandAt(meetingX);
        float distance = MathF.Abs(LocalPosition.X);
        Plate.Alpha = MathF.Min(1, distance / PlateFadeWay);
        return distance;
    }

    /// <summary>The offer must be readable before a wall in front of the gate is broken.</summary>
    public void PutBeforeWall() => LocalPosition = new(0, 2, -0.8f);

    /// <summary>The whole offer in words, to repeat it when the gate is passed.</summary>
    public int Write(Span<char> text)
    {
        text.TryWrite($"{_upgrade}{(_shownValue < 0 || _shownPercentage < 0 && float.IsNaN(_shownValue) ? "..." : "!")}", out int length);
        return length;
    }

    public void ShowUpgrade(UpgradeType type)
    {
        (_upgradeIcon, _upgrade) = type switch
        {
            UpgradeType.FireRate => (Assets.Get<Sprite>("upgrade_fire_rate"), "Fire Rate"),
            UpgradeType.Range => (Assets.Get<Sprite>("upgrade_range"), "Range"),
            UpgradeType.Income => (Assets.Get<Sprite>(IncomeIcon), "Income"),
            _ => throw new InvalidDataException($"A gate can't give {type}."),
        };
        ShowGood();
    }

    /// <summary>For a gate that changes the size of the crowd.</summary>
    public void ShowWarriors(int count)
    {
        ShowOffer("warriors", "Warriors");
        _value.Text = $"{(count > 0 ? "+" : "")}{count}";
    }

    /// <summary>For what isn't an upgrade.</summary>
    public void ShowOffer(string icon, string title) => SetLook(Assets.Get<Sprite>(icon), title, Color.White);

    public void ShowGood() => SetLook(_upgradeIcon, IsAside ? MeetingTitle : _upgrade, Color.White);

    /// <summary>For a bad gate that turns good for a crowd that runs at it. The figures say what it will give then.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public void ShowTurn(float progress) => SetLook(_upgradeIcon, "Shoot for", RunFloatingTexts.Gain.Color, _goodColor, progress);

    /// <summary>For a bad gate that won't turn.</summary>
    public void WarnOff() => SetLook(_upgradeIcon, "Avoid!", Color.White, _hopelessColor, covered: 1);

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

    /// <summary>The number on a gate.</summary>
    public void ShowValue(float value)
    {
        float rounded = MathF.Round(value);
        if (rounded != _shownValue)
        {
            _shownValue = rounded;
            _value.WriteNumber(MathF.Abs(rounded), "0.0", prefix: value > 0 ? "+" : value < 0 ? "-" : "");
        }
    }

    protected void StandAt(float x) => WorldPosition = WorldPosition with { X = x };

    protected override void Update()
    {
        base.Update();
        Title.Active = _cover.Color != default || IsReadable(this); // without it, the figures of a bad gate would mislead
    }

    private void SetLook(Sprite? icon, string title, Color titleColor, Color cover = default, float covered = 0) =>
        (_icon.Sprite, Title.Text, Title.Color, _cover.Color, _cover.Fill) = (icon, title, titleColor, cover, covered);

    private static Label CreateLabel(float size, float y) => new()
    {
        Anchor = Anchor.Center,
        Position = new(ColumnX, y),
        Size = new(ColumnWidth, size * 1.4f),
        FontSize = size,
        AutoSize = new(size / 2, size),
    };
}

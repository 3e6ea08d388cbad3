using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>What a road object gives, on a plate in the colour of the good gates.</summary>
public sealed class WorthSign : RoadSign
{
    /// <summary>For what is lost when the crowd runs into it.</summary>
    public const string Shoot = "Shoot!";

    private const float UsualWidth = 250, PlateHeight = 112, IconSize = 100, AmountSize = 92, CaptionSize = 54, CaptionHeight = CaptionSize * 1.2f;

    private readonly Image _icon = new() { Anchor = Anchor.Left, Size = new(IconSize), Position = new(16, 0) };
    private readonly Label _amount = new()
    {
        Anchor = Anchor.Right,
        Position = new(-14, 0),
        FontSize = AmountSize,
        AutoSize = new(AmountSize / 2, AmountSize),
    };

    /// <summary>Below the plate, because the sign of a gate behind the object often stands right above it.</summary>
    private readonly Label _caption = new()
    {
        Anchor = Anchor.Bottom,
        FontSize = CaptionSize,
        AutoSize = new(CaptionSize / 2, CaptionSize),
    };

    private readonly Image _plate;
    private int _shownAmount, _shownPower;
    private Tween _punch;

    /// <param name="height">Of the plate's middle above the object's origin, in metres.</param>
    public WorthSign(string icon, float height, float distance = 0, float width = UsualWidth)
    {
        _amount.Size = new(width - IconSize - 34, PlateHeight);
        _caption.Size = Note.Size = new(width * 1.5f, CaptionHeight);
        HasBackground = true;
        Alpha = 0; // until there is something to give
        Size = new(width, PlateHeight + CaptionHeight);
        LocalPosition = new Vector3(0, height - CaptionHeight / 200, -distance);
        LocalAngles = new Vector3(20, 0, 0);
        Icon = icon;
        Children =
        [
            _plate = new Image
            {
                Anchor = Anchor.Top,
                Size = new(width, PlateHeight),
                Sprite = Assets.Get<Sprite>("tag_blue"),
                Children = [_icon, _amount],
            },
            _caption,
            Note,
        ];
    }

    public string Icon { set => _icon.Sprite = Assets.Get<Sprite>(value); }

    public string Caption
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    /// <summary>Below the caption.</summary>
    public Label Note { get; } = new()
    {
        Anchor = Anchor.Bottom,
        Position = new(0, -52),
        FontSize = CaptionSize * 0.85f,
        Color = RunFloatingTexts.Gain.Color,
    };

    public string Amount => _amount.Text;

    public void Show(int amount)
    {
        if (amount != _shownAmount)
        {
            if (amount > _shownAmount && _shownAmount > 0)
            {
                _punch.Complete();
                _punch = _plate.Punch(TransformChannel.Scale, new Vector3(0.5f), 0.4f, vibrato: 1);
            }

            _shownAmount = amount;
            _amount.Write($"+{amount}");
            Alpha = amount > 0 && !IsPassed ? 1 : 0;
        }
    }

    /// <summary>Shows on the plate by how much stronger the crowd will be: 0.1 for a tenth.</summary>
    public void ShowGain(float gain)
    {
        int percentage = Math.Max(1, (int)MathF.Round(100 * gain));
        if (percentage != _shownAmount)
        {
            _shownAmount = percentage;
            _amount.Write($"+{percentage}%");
            Alpha = IsPassed ? 0 : 1;
        }
    }

    /// <param name="gain">By how much stronger the crowd will be: 0.1 for a tenth.</param>
    public void ShowPower(float gain)
    {
        int percentage = (int)MathF.Round(100 * gain);
        if (percentage != _shownPower)
        {
            _shownPower = percentage;
            _caption.Write($"POWER +{percentage}%");
        }
    }

    /// <summary>Says that there is nothing more to gain.</summary>
    public void ShowMax(string caption)
    {
        _plate.Sprite = Assets.Get<Sprite>("tag_grey");
        (_amount.Text, Caption, Note.Text) = ("Max", caption, "");
        Alpha = IsPassed ? 0 : 1;
    }

    protected override void Update()
    {
        base.Update();
        _caption.Active = Note.Active = IsReadable(this);
    }
}

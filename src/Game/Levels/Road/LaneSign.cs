using Engine;

namespace Game.Levels;

/// <summary>Stands before a lane of the end wall and says what it pays, so that the player can choose from afar.</summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 300, Height = 124, IconSize = 104, TextSize = 96;

    private readonly Label _label;

    public LaneSign(WallLane lane)
    {
        var (plate, icon, text) = lane switch
        {
            { Diamonds: > 0 } => ("tag_blue", "diamond", $"+{lane.Diamonds}"),
            { IsGolden: true } => ("tag_orange", "coin", $"x{lane.Coins:0.#}"),
            _ => ("tag_green", "", "Weak"),
        };
        bool hasIcon = icon != "";
        HasBackground = true;
        Size = new(Width, Height);
        LocalAngles = new(20, 0, 0);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(plate) },
            _label = new Label
            {
                Anchor = hasIcon ? Anchor.Right : Anchor.Center,
                Position = new(hasIcon ? -18 : 0, 0),
                Size = new(hasIcon ? Width - IconSize - 42 : Width - 40, Height),
                FontSize = TextSize,
                AutoSize = new(TextSize / 2, TextSize),
                Text = text,
            },
        ];
        if (hasIcon)
        {
            Add(new Image { Anchor = Anchor.Left, Size = new(IconSize), Position = new(18, 0), Sprite = Assets.Get<Sprite>(icon) });
        }
    }

    public string Text => _label.Text;
}

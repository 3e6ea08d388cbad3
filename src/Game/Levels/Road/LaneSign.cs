using Engine;

namespace Game.Levels;

/// <summary>Stands before a lane of the end wall and says what it pays, so that the player can choose from afar.</summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 300, Height = 124, IconSize = 104, TextSize = 96;

    private readonly Label _label;

    public LaneSign(WallLane lane)
    {
        bool hasIcon = lane.IsGolden || lane.Diamonds > 0;
        HasBackground = true;
        Size = new(Width, Height);
        LocalAngles = new(20, 0, 0);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "tag_blue" : lane.IsGolden ? "tag_orange" : "tag_green") },
            new Image { Active = hasIcon, Anchor = Anchor.Left, Size = new(IconSize), Position = new(18, 0), Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "diamond" : "coin") },
            _label = new Label
            {
                Anchor = hasIcon ? Anchor.Right : Anchor.Center,
                Position = new(hasIcon ? -18 : 0, 0),
                Size = new(hasIcon ? Width - IconSize - 42 : Width - 40, Height),
                FontSize = TextSize,
                AutoSize = new(TextSize / 2, TextSize),
                Text = lane.Diamonds > 0 ? $"+{lane.Diamonds}" : lane.IsGolden ? $"x{lane.Coins:0.#}" : "Weak",
            },
        ];
    }

    public string Text => _label.Text;
}

using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane of the end wall and says what the lane pays, so that the player can choose from afar.
/// When the block breaks, it moves on to the next, or it would hide that one's number.
/// </summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 300, Height = 124, IconSize = 104, ArrowSize = 80, TextSize = 96, Margin = 16;

    private static readonly Vector3 _offset = new(0, 4.2f, -0.5f);

    private readonly Hexagon _firstBlock;
    private readonly Label _label;
    private Hexagon _block;
    private Tween _move;

    public LaneSign(WallLane lane, Hexagon firstBlock)
    {
        _firstBlock = _block = firstBlock;
        var (plate, icon, iconSize, text) = lane switch
        {
            { Diamonds: > 0 } => ("tag_blue", "diamond", IconSize, $"+{lane.Diamonds}"),
            { IsGolden: true } => ("tag_orange", "coin", IconSize, $"x{lane.Coins:0.#}"),
            _ => ("tag_green", "up", ArrowSize, "Easy"),
        };
        HasBackground = true;
        Size = new(Width, Height);
        LocalPosition = _offset;
        LocalAngles = new(20, 0, 0);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(plate) },
            new Image { Anchor = Anchor.Left, Size = new(iconSize), Position = new(Margin, 0), Sprite = Assets.Get<Sprite>(icon) },
            _label = new Label
            {
                Anchor = Anchor.Right,
                Position = new(-Margin, 0),
                Size = new(Width - iconSize - 2 * Margin - 4, Height),
                FontSize = TextSize,
                AutoSize = new(TextSize / 2, TextSize),
                Text = text,
            },
        ];
    }

    public string Text => _label.Text;

    protected override float End => _firstBlock.WorldPosition.Z;

    protected override void Update()
    {
        base.Update();
        if (_block is { IsKilled: true, Behind: { } next })
        {
            _block = next;
            _move.Kill();
            _move = MoveTo(next.WorldPosition + _offset, 0.15f);
        }
    }
}

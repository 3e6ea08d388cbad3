using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane of the end wall and says what the lane pays, so that the player can choose from afar.
/// When the block breaks, it moves on to the next, or it would hide that one's number.
/// </summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 300, Height = 124, IconSize = 104, ArrowSize = 80, TextSize = 96;

    private static readonly Vector3 _offset = new(0, 4.2f, -0.5f);

    private readonly Hexagon _firstBlock;
    private readonly Label _label;
    private Hexagon _block;
    private Tween _move;

    public LaneSign(WallLane lane, Hexagon firstBlock)
    {
        _firstBlock = _block = firstBlock;
        LocalPosition = _offset;
        bool paysMore = lane.IsGolden || lane.Diamonds > 0;
        float iconSize = paysMore ? IconSize : ArrowSize;
        HasBackground = true;
        Size = new(Width, Height);
        LocalAngles = new(20, 0, 0);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "tag_blue" : lane.IsGolden ? "tag_orange" : "tag_green") },
            new Image { Anchor = Anchor.Left, Size = new(iconSize), Position = new(paysMore ? 18 : 12, 0), Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "diamond" : lane.IsGolden ? "coin" : "up") },
            _label = new Label
            {
                Anchor = Anchor.Right,
                Position = new(-18, 0),
                Size = new(Width - iconSize - (paysMore ? 42 : 32), Height),
                FontSize = TextSize,
                AutoSize = new(TextSize / 2, TextSize),
                Text = lane.Diamonds > 0 ? $"+{lane.Diamonds}" : lane.IsGolden ? $"x{lane.Coins:0.#}" : "Easy",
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

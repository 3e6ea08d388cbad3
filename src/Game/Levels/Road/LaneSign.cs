using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane of the end wall and says what the lane would bring this crowd, so that the player can choose from
/// afar. The sign of the lane ahead of the crowd is the largest. When its block breaks, it moves on to the next, or it would hide that
/// one's number.
/// </summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 306, PrizeHeight = 116, LayersHeight = 76, Margin = 14;
    private const float RefreshSeconds = 0.25f, RefreshDistance = 110, ChoiceDistance = 45, DecidedDistance = 12;
    private const float KeptShare = 0.65f;
    private const float MinChange = 0.05f;
    private const float ChosenScale = 1.16f, OtherScale = 0.88f, ScaleSpeed = 8;

    private static readonly Vector3 _offset = new(0, 4.5f, -0.5f);

    private readonly Hexagon _firstBlock;
    private readonly int _layers;
    private readonly WallForecast _forecast = new();
    private readonly Image _prizeIcon = new();
    private readonly Label _prizeLabel, _layersLabel;
    private Hexagon _block;
    private float _sinceRefresh = RefreshSeconds;
    private float _shownPrize = -1;
    private int _shownLayers = -1;
    private Tween _move;

    /// <param name="layers">How many the wall has.</param>
    public LaneSign(WallLane lane, Hexagon firstBlock, int layers)
    {
        _firstBlock = _block = firstBlock;
        _layers = layers;
        HasBackground = true;
        Size = new(Width, PrizeHeight + LayersHeight);
        LocalPosition = _offset;
        LocalAngles = new(20, 0, 0);
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "tag_blue" : lane.IsGolden ? "tag_orange" : "tag_green") },
            CreateRow(_prizeIcon, 0, PrizeHeight, out _prizeLabel),
            CreateRow(new Image { Sprite = Assets.Get<Sprite>("hex_plain") }, PrizeHeight - Margin, LayersHeight, out _layersLabel),
        ];
        _prizeIcon.Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "diamond" : "coin");
        _prizeLabel.WriteNumber(888_800); // as long as the texts get, so that no change in mid-run allocates
        _layersLabel.Write($"{layers}/{layers}");
    }

    /// <summary>How many layers the crowd would break here.</summary>
    public int Layers => _forecast.Layers;

    /// <summary>Breaks the last layer that the sign of the crowd's lane has promised, if the crowd fell within reach of it.</summary>
    public void KeepPromise()
    {
        int broken = 0;
        var block = _firstBlock;
        while (block is { IsKilled: true, Behind: { } next })
        {
            (block, broken) = (next, broken + 1);
        }

        if (broken == Layers - 1 && block.Behind != null && block.BrokenShare > KeptShare)
        {
            block.Hit(HitInfo.Lethal(this));
        }
    }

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

        if (!IsPassed && LevelManager.Instance.CurrentLevel?.Player is { IsKilled: false } player)
        {
            float distance = End - player.WorldPosition.Z;
            if (distance is > DecidedDistance and < RefreshDistance)
            {
                RefreshForecast(player);
            }

            bool isChosen = ((LevelEndLayer)_firstBlock.Parent!).FindNearest(player.WorldPosition.X) == _firstBlock;
            float scale = distance > ChoiceDistance ? 1 : isChosen ? ChosenScale : OtherScale;
            LocalScale = new(float.Lerp(LocalScale.X, 0.01f * scale, MathF.Min(1, ScaleSpeed * Time.Delta)));
        }
    }

    private static Element CreateRow(Image icon, float top, float height, out Label label)
    {
        (icon.Anchor, icon.Size) = (Anchor.Left, new(height - Margin));
        label = new Label
        {
            Anchor = Anchor.Right,
            Size = new(Width - 2 * Margin - height, height),
            FontSize = 0.85f * height,
            AutoSize = new(0.4f * height, 0.85f * height),
        };
        return new() { Anchor = Anchor.Top, Position = new(0, -top), Size = new(Width - 2 * Margin, height), Children = [icon, label] };
    }

    private void RefreshForecast(PlayerManager player)
    {
        _sinceRefresh += Time.Delta;
        if (_sinceRefresh < RefreshSeconds)
        {
            return;
        }

        _sinceRefresh = 0;
        _forecast.Calculate(player, _firstBlock);
        bool bringsDiamonds = _forecast.Diamonds > 0; // a crowd that breaks no block still earns some of its coins
        float prize = bringsDiamonds ? _forecast.Diamonds : RoundToTwoDigits(_forecast.Coins);
        if (MathF.Abs(prize - _shownPrize) > MinChange * _shownPrize)
        {
            _shownPrize = prize;
            _prizeLabel.WriteNumber(prize);
        }

        _prizeIcon.Sprite = Assets.Get<Sprite>(bringsDiamonds ? "diamond" : "coin");

        if (_forecast.Layers != _shownLayers)
        {
            _shownLayers = _forecast.Layers;
            _layersLabel.Write($"{_shownLayers}/{_layers}");
        }
    }

    /// <summary>More digits would promise more than an estimate can keep.</summary>
    private static float RoundToTwoDigits(float value)
    {
        float unit = 1;
        while (value / unit >= 100)
        {
            unit *= 10;
        }

        return MathF.Round(value / unit) * unit;
    }
}

using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane of the end wall and says what the lane would bring this crowd, so that the player can choose from
/// afar. The sign of the lane ahead of the crowd is the largest and has a frame; the others vanish when the crowd can no longer change to
/// them. When its block breaks, it moves on to the next, or it would hide that one's number.
/// </summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 306, PrizeHeight = 116, RowHeight = 76, RecordHeight = 62, RoadGainHeight = 56, Margin = 14;
    private const float RefreshSeconds = 0.25f, RefreshDistance = 110, ChoiceDistance = 45, DecidedDistance = 12;
    private const float MinChange = 0.05f; // a share; the coins would flicker with every smaller one
    private static readonly Color _richestColor = Color.FromHex("#FFE14D");
    private const string CoinIcon = "<sprite name=\"coin\">";
    private const float MetresPerUnit = 0.01f, BottomY = 3.5f;
    private const float ChosenScale = 1.16f, OtherScale = 0.88f, ScaleSpeed = 8;

    private readonly Hexagon _firstBlock;
    private readonly LaneStrip _strip;
    private readonly int _layers, _cracked;
    private readonly List<LaneSign> _signs;
    private readonly WallForecast _forecast = new();
    private readonly Label _coinsLabel, _layersLabel, _recordLabel, _roadGainLabel;
    private readonly Label? _diamondsLabel;
    private readonly Vector3 _offset;
    private readonly ChosenFrame _chosenFrame = new();
    private Hexagon _block;
    private float _sinceRefresh = RefreshSeconds;
    private float _shownCoins = -1;
    private int _shownDiamonds = -1, _shownLayers = -1;
    private Tween _move;

    /// <param name="layers">How many the wall has.</param>
    /// <param name="cracked">How many of them are cracked already.</param>
    /// <param name="signs">Those of all the wall's lanes, to compare with.</param>
    public LaneSign(WallLane lane, Hexagon firstBlock, LaneStrip strip, int layers, int cracked, List<LaneSign> signs)
    {
        _signs = signs;
        _firstBlock = _block = firstBlock;
        _strip = strip;
        (_layers, _cracked) = (layers, cracked);
        HasBackground = true;
        Children =
        [
            new Image { Anchor = Anchor.Fill, Sprite = Assets.Get<Sprite>(lane.Diamonds > 0 ? "tag_blue" : lane.IsGolden ? "tag_orange" : "tag_green") },
            _chosenFrame,
        ];
        float height = 0;
        if (lane.Diamonds > 0)
        {
            _diamondsLabel = AddRow("diamond", PrizeHeight, ref height);
            _diamondsLabel.WriteNumber(888); // as long as the texts get, so that no change in mid-run allocates
        }

        _coinsLabel = AddRow("coin", lane.Diamonds > 0 ? RowHeight : PrizeHeight, ref height);
        _coinsLabel.WriteNumber(888_800);
        _layersLabel = AddRow("hex_plain", RowHeight, ref height);
        _layersLabel.Write($"{layers}/{layers}");
        _recordLabel = Add(new Label { Anchor = Anchor.Top, Size = new(Width, RecordHeight), FontSize = 55, Color = _richestColor });
        _recordLabel.Write($"New best +{layers}");
        _roadGainLabel = Add(new Label { Anchor = Anchor.Top, Position = new(0, RoadGainHeight + 24), Size = new(Width, RoadGainHeight), FontSize = 48 });
        _roadGainLabel.Write($"Road +{1000}% {CoinIcon}");
        Size = new(Width, height + Margin);
        _offset = new(0, BottomY + MetresPerUnit * Size.Y / 2, -0.5f);
        LocalPosition = _offset;
        LocalAngles = new(20, 0, 0);
    }

    /// <summary>How many layers the crowd would break here.</summary>
    public int Layers => _forecast.Layers;

    /// <summary>What the blocks of the lane would pay it.</summary>
    public float Coins => _forecast.Coins;

    public int Diamonds => _forecast.Diamonds;

    /// <summary>True for the lane that clearly pays the most coins.</summary>
    private bool IsRichest
    {
        get
        {
            foreach (var other in _signs)
            {
                if (other != this && Coins < (1 + MinChange) * other.Coins)
                {
                    return false;
                }
            }

            return true;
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

            var layer = (LevelEndLayer)_firstBlock.Parent!;
            bool isChosen = layer.FindNearest(player.WorldPosition.X) == _firstBlock;
            _strip.IsChosen = _chosenFrame.IsShown = isChosen && distance < ChoiceDistance;
            if (!isChosen && distance < DecidedDistance && !IsWithin(layer, player.GetPlayerRunnerController().Passage))
            {
                Pass();
            }

            float scale = distance > ChoiceDistance ? 1 : isChosen ? ChosenScale : OtherScale;
            LocalScale = new(float.Lerp(LocalScale.X, MetresPerUnit * scale, MathF.Min(1, ScaleSpeed * Time.Delta)));
        }
    }

    /// <summary>True if the crowd can still move over to the lane.</summary>
    private bool IsWithin(LevelEndLayer layer, Vector2 passage)
    {
        float x = _firstBlock.WorldPosition.X;
        return (passage.X < x && passage.Y > x) || layer.FindNearest(passage.X) == _firstBlock || layer.FindNearest(passage.Y) == _firstBlock;
    }

    private Label AddRow(string icon, float height, ref float top)
    {
        var label = new Label
        {
            Anchor = Anchor.Right,
            Size = new(Width - 2 * Margin - height, height),
            FontSize = 0.85f * height,
            AutoSize = new(0.4f * height, 0.85f * height),
        };
        Add(new Element
        {
            Anchor = Anchor.Top,
            Position = new(0, -top),
            Size = new(Width - 2 * Margin, height),
            Children = [new Image { Anchor = Anchor.Left, Size = new(height - Margin), Sprite = Assets.Get<Sprite>(icon) }, label],
        });
        top += height - Margin;
        return label;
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
        float coins = RoundToTwoDigits(_forecast.Coins);
        if (MathF.Abs(coins - _shownCoins) > MinChange * _shownCoins)
        {
            _shownCoins = coins;
            _coinsLabel.WriteNumber(coins, largest: coins);
        }

        _coinsLabel.Color = IsRichest ? _richestColor : Color.White;
        if (_forecast.Diamonds != _shownDiamonds)
        {
            _shownDiamonds = _forecast.Diamonds;
            _diamondsLabel?.WriteNumber(_shownDiamonds);
        }

        if (_forecast.Layers != _shownLayers)
        {
            _shownLayers = _forecast.Layers;
            _layersLabel.Write($"{_shownLayers}/{_layers}");
            ShowRecord();
        }
    }

    /// <summary>A new best is worth something, too: the road will pay more.</summary>
    private void ShowRecord()
    {
        int recordBy = _shownLayers - _cracked;
        int roadGain = recordBy > 0 && _shownLayers < _layers ? (int)MathF.Round(100 * RoadCoins.GetGain(recordBy)) : 0;
        _roadGainLabel.Active = roadGain > 0;
        _roadGainLabel.Write($"Road +{roadGain}% {CoinIcon}");
        _recordLabel.Active = recordBy > 0 || _shownLayers == _layers;
        _recordLabel.Position = new(0, RecordHeight + 26 + (roadGain > 0 ? RoadGainHeight : 0));
        if (_shownLayers == _layers)
        {
            _recordLabel.Text = "Next era!";
        }
        else
        {
            _recordLabel.Write($"New best +{recordBy}");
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

using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Stands on the first block of a lane of the end wall and says what the lane would bring this crowd: its two best figures, and whether
/// they make a record. When the player begins to choose, the signs grow and spread out to be read from afar; the nearer the wall, the closer
/// they move to their lanes. The sign of the lane ahead of the crowd is the largest and has a frame; the others vanish when the crowd can no
/// longer change to them. When its block breaks, it moves on to the next, or it would hide that one's number.
/// </summary>
public sealed class LaneSign : RoadSign
{
    private const float Width = 306, PrizeHeight = 116, RowHeight = 92, RecordHeight = 84, Margin = 14;
    private const float RefreshSeconds = 0.25f, RefreshDistance = 110, ChoiceDistance = 40, DecidedDistance = 12, FinalDistance = 4;
    private const float MinChange = 0.05f; // a share; the coins would flicker with every smaller one
    private const float MetresPerUnit = 0.01f, BottomY = 3.5f;
    private const float ChosenScale = 1.12f, OtherScale = 0.92f, ScaleSpeed = 8, MoveSpeed = 20;

    /// <summary>From the camera to the crowd, and to a sign in its natural size. In metres.</summary>
    private const float CameraDistance = 20, NaturalDistance = 24.5f;

    private static readonly Color _richestColor = Color.FromHex("#FFE14D");

    private readonly Hexagon _firstBlock;
    private readonly LaneStrip _strip;
    private readonly int _layers;
    private readonly int? _best = HexagonLevelEndController.Current?.BestLayers;
    private readonly List<LaneSign> _signs;
    private readonly WallForecast _forecast = new();
    private readonly Label _coinsLabel, _recordLabel;
    private readonly Label? _diamondsLabel, _layersLabel;
    private readonly ChosenFrame _chosenFrame = new();
    private Hexagon _block;
    private float _sinceRefresh = RefreshSeconds;
    private float _shownCoins = -1;
    private int _shownDiamonds = -1, _shownLayers = -1;
    private float _growth = 1, _emphasis = 1;

    /// <summary>How far the sign still is in front of the block that it moves on to, in metres.</summary>
    private float _lag;

    /// <param name="layers">How many the wall has.</param>
    /// <param name="signs">Those of all the wall's lanes, to compare with.</param>
    public LaneSign(WallLane lane, Hexagon firstBlock, LaneStrip strip, int layers, List<LaneSign> signs)
    {
        _signs = signs;
        _firstBlock = _block = firstBlock;
        _strip = strip;
        _layers = layers;
        HasBackground = IsProminent = true;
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
        if (lane.Diamonds == 0)
        {
            _layersLabel = AddRow("hex_plain", RowHeight, ref height);
            _layersLabel.Write($"{layers}/{layers}");
        }

        _recordLabel = Add(new Label
        {
            Anchor = Anchor.Top,
            Position = new(0, RecordHeight + 8),
            Size = new(Width, RecordHeight),
            FontSize = 74,
            AutoSize = new(50, 74),
            Color = _richestColor,
        });
        _recordLabel.Write($"Best +{layers}");
        Size = new(Width, height + Margin);
        LocalAngles = new(20, 0, 0);
    }

    /// <summary>How many layers the crowd would break here.</summary>
    public int Layers => _forecast.Layers;

    /// <summary>The same in the lane that leads furthest.</summary>
    public int MostLayers => _signs.Max(static sign => sign.Layers);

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
        LeaveBrokenBlock();
        if (!IsPassed && LevelManager.Instance.CurrentLevel?.Player is { IsKilled: false } player)
        {
            float distance = End - player.WorldPosition.Z;
            if (distance is > DecidedDistance and < RefreshDistance)
            {
                RefreshForecast(player);
            }

            ShowChoice(player, distance);
        }

        Place();
    }

    private void LeaveBrokenBlock()
    {
        if (_block is { IsKilled: true, Behind: { } next })
        {
            _lag += next.WorldPosition.Z - _block.WorldPosition.Z;
            _block = next;
        }

        _lag = MathF.Max(0, _lag - MoveSpeed * Time.Delta);
    }

    /// <param name="distance">From the crowd to the wall, in metres.</param>
    private void ShowChoice(PlayerManager player, float distance)
    {
        var layer = (LevelEndLayer)_firstBlock.Parent!;
        bool isNear = distance < ChoiceDistance;
        bool isChosen = layer.FindNearest(player.WorldPosition.X) == _firstBlock;
        _strip.IsChosen = _chosenFrame.IsShown = isChosen && isNear;
        if (!isChosen && distance < DecidedDistance && !IsWithin(layer, player.GetPlayerRunnerController().Passage))
        {
            Pass();
        }

        if (isChosen && distance < FinalDistance && !_firstBlock.IsPromised)
        {
            Promise();
        }

        float step = MathF.Min(1, ScaleSpeed * Time.Delta);
        _emphasis = float.Lerp(_emphasis, !isNear ? 1 : isChosen ? ChosenScale : OtherScale, step);
        _growth = float.Lerp(_growth, isNear ? MathF.Max(1, (CameraDistance + distance) / NaturalDistance) : 1, step);
    }

    private void Promise()
    {
        var block = _firstBlock;
        for (int i = 0; i < Layers && block != null; i++)
        {
            block.IsPromised = true;
            block = block.Behind;
        }
    }

    /// <summary>Grown signs keep to the middle of the screen, or a crowd at the road's edge would push one of them out of it.</summary>
    private void Place()
    {
        float scale = MetresPerUnit * _growth * _emphasis;
        var block = _block.WorldPosition;
        float middle = _firstBlock.Parent!.WorldPosition.X;
        float shift = MathF.Min(1, 2 * (_growth - 1)) * ((Camera.Main?.WorldPosition.X ?? middle) - middle);
        LocalScale = new(scale);
        WorldPosition = new(middle + shift + _growth * (block.X - middle), block.Y + BottomY + scale * Size.Y / 2, block.Z - _lag - 0.5f);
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
            _layersLabel?.Write($"{_shownLayers}/{_layers}");
            ShowRecord(_shownLayers - _best ?? 0);
        }
    }

    private void ShowRecord(int recordBy)
    {
        _recordLabel.Active = recordBy > 0 || _shownLayers == _layers;
        if (_shownLayers == _layers)
        {
            _recordLabel.Text = "Next era!";
        }
        else
        {
            _recordLabel.Write($"Best +{recordBy}");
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

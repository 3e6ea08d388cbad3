using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// The text on a <see cref="LaneSign"/>: what its lane pays in this part of the wall and how far the run can get then, and above them what it
/// costs or where it leads.
/// </summary>
internal sealed class LaneOffer : Element
{
    public const float Width = 306;

    /// <summary>A share. The coins would flicker with every smaller rise.</summary>
    public const float MinChange = 0.05f;

    private const float PrizeHeight = 116, RowHeight = 92, OutcomeHeight = 84, LinesTop = OutcomeHeight + 8, Margin = 14;

    private static readonly Color _bestColor = Color.FromHex("#FFE14D");

    private readonly int _layers;
    private readonly int? _best = HexagonLevelEndController.Current?.BestLayers;
    private readonly bool _holdsDiamonds;
    private readonly Label _prizeLabel, _layersLabel, _tollLabel, _outcomeLabel;
    private float _shownPrize = -1, _shownBehind;
    private int _shownLayers = -1;

    /// <param name="layers">How many the wall has.</param>
    public LaneOffer(WallLane lane, int layers)
    {
        _layers = layers;
        Anchor = Anchor.Fill;
        _holdsDiamonds = lane.Diamonds > 0;
        float height = 0;
        _prizeLabel = AddRow(_holdsDiamonds ? "diamond" : "coin", PrizeHeight, ref height);
        _prizeLabel.WriteNumber(888_800); // as long as the texts get, so that no change in mid-run allocates
        _layersLabel = AddRow("hex_plain", RowHeight, ref height);
        _layersLabel.Write($"{layers}/{layers}");
        _tollLabel = Add(CreateLine());
        WriteToll(layers);
        _outcomeLabel = Add(CreateLine());
        Height = height + Margin;
    }

    /// <summary>Without the text above them.</summary>
    public float Height { get; }

    /// <param name="isRichest">True for the lane that clearly pays the most coins.</param>
    /// <param name="isFurthest">True for the lane that leads nearest to the next era.</param>
    /// <param name="ending">A warning that the run ends in this lane, or null.</param>
    public void Show(WallForecast forecast, bool isRichest, bool isFurthest, string? ending)
    {
        float prize = _holdsDiamonds ? forecast.Diamonds : RoundDownToTwoDigits(forecast.Coins);
        if (prize < _shownPrize || prize > (1 + MinChange) * _shownPrize)
        {
            _shownPrize = prize;
            _prizeLabel.WriteNumber(prize, largest: prize);
        }

        _prizeLabel.Color = isRichest ? _bestColor : Color.White;
        _layersLabel.Color = isFurthest ? _bestColor : Color.White;
        if (forecast.MostLayers != _shownLayers)
        {
            _shownLayers = forecast.MostLayers;
            _layersLabel.Write($"{_shownLayers}/{_layers}");
        }

        float coinsBehind = RoundDownToTwoDigits(forecast.CoinsBehind);
        if (coinsBehind < _shownBehind || coinsBehind > (1 + MinChange) * _shownBehind)
        {
            _shownBehind = coinsBehind;
        }

        ShowOutcome(forecast.IsThrough ? forecast.Toll : 0, isFurthest, ending);
    }

    /// <summary>More digits would promise more than an estimate can keep.</summary>
    private static float RoundDownToTwoDigits(float value)
    {
        float unit = 1;
        while (value / unit >= 100)
        {
            unit *= 10;
        }

        return MathF.Floor(value / unit) * unit;
    }

    private void ShowOutcome(int toll, bool isFurthest, string? ending)
    {
        _tollLabel.Active = toll > 0;
        if (toll > 0)
        {
            WriteToll(toll);
        }

        int recordBy = _shownLayers - _best ?? 0;
        _outcomeLabel.Active = ending != null || _shownBehind > 0 || recordBy > 0 || _shownLayers == _layers;
        _outcomeLabel.Position = new(0, LinesTop + (toll > 0 ? OutcomeHeight - Margin : 0));
        _outcomeLabel.Color = ending != null ? RunFloatingTexts.Loss.Color : isFurthest || _shownBehind > 0 ? _bestColor : Color.White;
        if (ending != null)
        {
            _outcomeLabel.Text = ending;
        }
        else if (_shownBehind > 0)
        {
            _outcomeLabel.WriteNumber(_shownBehind, prefix: "Then ", suffix: "+");
        }
        else if (_shownLayers == _layers)
        {
            _outcomeLabel.Text = "Next era!"; // only in the last part, or players would believe that they are through
        }
        else
        {
            _outcomeLabel.Write($"Best +{recordBy}");
        }
    }

    private void WriteToll(int warriors) => _tollLabel.Write($"{"warriors".SpriteName()} -{warriors}");

    private static Label CreateLine() => new()
    {
        Anchor = Anchor.Top,
        Position = new(0, LinesTop),
        Size = new(Width, OutcomeHeight),
        FontSize = 74,
        AutoSize = new(50, 74),
    };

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
}

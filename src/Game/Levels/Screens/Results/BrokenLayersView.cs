using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Shows the broken and remaining layers of the end wall, and the era behind it.</summary>
public sealed class BrokenLayersView : Kit.Panel
{
    private const float MaxStepSeconds = 0.05f, FillSeconds = 1.2f, MaxCellHeight = 100, CellAspect = 0.89f, RowStep = 0.76f, Width = 620, Height = 172;

    internal static readonly Color FurtherColor = Color.FromHex("#7DF05A");
    internal static readonly Color ShortColor = Color.FromHex("#FFB36B");

    private static readonly Color _intactColor = Color.FromHex("#3B477A");
    private static readonly Color _reachableColor = Color.FromHex("#5C9A66");

    private readonly List<Kit.Icon> _layers = [];
    private readonly Kit.Icon _nextLayer = new("hex_plain") { FillDirection = FillDirection.FromBottom };
    private readonly Kit.Text _nextShare = new(size: 30);
    private readonly TimelinePanelElement _nextEra = new() { Position = new(338, 6), LocalScale = new(0.46f) };
    private readonly Kit.Text _caption = new(size: 42) { Size = new(620, 60) };
    private readonly Kit.Text _comparison = new(size: 34) { Position = new(-112, 64), Size = new(660, 48) };
    private string _comment = "";
    private int _nextPercentage;
    private bool _hasComparison, _isNextLayerGoal;
    private readonly Element _cells = new();
    private readonly Element _wall;

    public BrokenLayersView()
        : base("inset_dark")
    {
        _wall = new Element { Position = new(-112, -54), Children = [_cells, _nextLayer, _nextShare] };
        Children = [_caption, _comparison, _nextEra, _wall];
    }

    /// <summary>True to show only the number of layers, on screens that are full.</summary>
    public bool IsCompact
    {
        set
        {
            Size = new(926, !value ? 320 : _hasComparison ? 112 : 80);
            _caption.Position = !value ? new(-112, 112) : _hasComparison ? new(0, 22) : default;
            _comparison.Position = value ? new(0, -28) : new(-112, 64);
            _comparison.Size = _comparison.Size with { X = value ? 880 : 660 };
            _wall.Active = _nextEra.Active = !value;
            _comparison.Active = !value || _hasComparison;
            _comparison.Text = value && _nextPercentage > 0 && _isNextLayerGoal ? $"{_comment}<space=1em>Next layer {_nextPercentage}% broken" : _comment;
        }
    }

    /// <summary>How many layers are shown as broken.</summary>
    public int BrokenLayers { get; private set; }

    /// <summary>Stays hidden in eras without a wall.</summary>
    public void Init()
    {
        var wall = HexagonLevelEndController.Current;
        Active = wall is { Layers.Count: > 0 };
        if (Active)
        {
            var progress = wall!.Progress;
            _hasComparison = progress.Gain != null || progress.IsRichest || progress.IsRecord;
            _isNextLayerGoal = !progress.IsRecord;
            _nextPercentage = wall.NextLayerPercentage;
            BrokenLayers = progress.Broken;
            ShowLayers(wall.Layers, 0);
            ShowNextLayer(wall.Layers);
            var next = HexagonLevelEndController.NextEra;
            ShowNextEra(next, isInTimeline: GameplayRuntimeConfig.Instance.TryGetEraByOffset(1, out _));
            _caption.Text = $"This run: {BrokenLayers} of {wall.Layers.Count}{(wall.BestLayers > BrokenLayers ? $", best {wall.BestLayers}" : " layers")}";
            _comment = progress.GetComment(next.EraName);
            IsCompact = false;
            _comparison.Color = progress switch
            {
                { IsSetback: true } => ShortColor,
                { IsNearMiss: true } or { IsRecord: true } => FurtherColor,
                { IsRichest: true, HasHeavyLosses: true } => ShortColor,
                { Gain: > 0 } or { IsRichest: true } => FurtherColor,
                _ => Kit.PaleBlue,
            };
        }
    }

    /// <summary>
    /// Lays the layers out in staggered rows, like a honeycomb. The broken ones light up in the colours of the crowd's lanes; those that it
    /// would also have broken in the green lane follow, in a faint green.
    /// </summary>
    private void ShowLayers(IReadOnlyList<LevelEndLayer> layers, int reachable)
    {
        int count = layers.Count;
        int rows = 1;
        while (GetCellHeight(count, rows + 1) > GetCellHeight(count, rows))
        {
            rows++;
        }

        int columns = GetColumns(count, rows);
        float height = GetCellHeight(count, rows);
        float step = height * CellAspect;
        float stepSeconds = MathF.Min(MaxStepSeconds, FillSeconds / Math.Max(BrokenLayers, reachable));
        while (_layers.Count < count)
        {
            _layers.Add(_cells.Add(new Kit.Icon("hex_next")));
        }

        for (int i = 0; i < _layers.Count; i++)
        {
            var layer = _layers[i];
            int row = i / columns;
            bool isBroken = i < BrokenLayers;
            layer.Active = i < count;
            layer.Size = new(step, height);
            layer.SetSprite(Assets.Get<Sprite>("hex_plain"));
            layer.Color = isBroken ? layers[i].MostBroken.Color : i < reachable ? _reachableColor : _intactColor;
            layer.Position = new((i % columns - (columns - 1) / 2f + (rows > 1 ? row % 2 * 0.5f - 0.25f : 0)) * step, ((rows - 1) / 2f - row) * height * RowStep);
            layer.ScaleTo(1, 0.25f).From(isBroken || i < reachable ? 0 : 1).Delay(i * stepSeconds).Ease(Ease.OutBack.Overshoot(3));
        }
    }

    private static int GetColumns(int count, int rows) => (count + rows - 1) / rows;

    private static float GetCellHeight(int count, int rows) =>
        MathF.Min(MaxCellHeight, MathF.Min(Width / (GetColumns(count, rows) + 0.5f) / CellAspect, Height / (1 + RowStep * (rows - 1))));

    /// <summary>Fills the first unbroken layer as far as it was broken, so that runs that end at the same one can be told apart.</summary>
    private void ShowNextLayer(IReadOnlyList<LevelEndLayer> layers)
    {
        _nextLayer.Active = _nextShare.Active = _nextPercentage > 0;
        if (_nextLayer.Active)
        {
            var cell = _layers[BrokenLayers];
            (_nextLayer.Position, _nextLayer.Size, _nextLayer.Fill) = (cell.Position, cell.Size, _nextPercentage / 100f);
            _nextLayer.Color = layers[BrokenLayers].MostBroken.Color;
            (_nextShare.Position, _nextShare.Size) = (cell.Position, cell.Size);
            _nextShare.Write($"{_nextPercentage}%");
        }
    }

    private void ShowNextEra(Era next, bool isInTimeline)
    {
        _nextEra.Number = isInTimeline ? LevelData.Current.eraIndex + 2 : 1;
        _nextEra.SetEraSprites(next.GetEraSpritesData());
        _nextEra.ToggleLock(true);
    }
}

using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Extras;

/// <summary>The bonuses that some sources add to several stats, with one info button.</summary>
public sealed class MultipleStatsLabel : Element
{
    private const float Width = 720, RowHeight = 88, RowStep = 96;

    private readonly Dictionary<StatType, StatView> _statViews = [];
    private StatSourceFlag _statSourceFlag;
    private Action? _onInfoButtonClicked;

    public MultipleStatsLabel() => Add(InfoButton);

    public Kit.IconButton InfoButton { get; } = new("info", 76) { Anchor = Anchor.Right };

    /// <summary>Call once.</summary>
    public void Setup(List<StatType> stats, StatSourceFlag statSourceFlag, Action? onInfoButtonClicked)
    {
        _statSourceFlag = statSourceFlag;
        _onInfoButtonClicked = onInfoButtonClicked;
        Size = new(Width, stats.Count * RowStep);
        foreach (var stat in stats)
        {
            var view = Add(new StatView().At(0, _statViews.Count * RowStep, Width - RowHeight, RowHeight));
            view.Setup(stat);
            _statViews.Add(stat, view);
        }
    }

    public void Init()
    {
        Exit();
        foreach (var (stat, view) in _statViews)
        {
            view.Init(GetBonus(stat));
        }

        InfoButton.Clicked += OnInfoButtonClicked;
        StatsCalculator.OnStatChange += OnStatChange;
    }

    public void Exit()
    {
        foreach (var view in _statViews.Values)
        {
            view.Exit();
        }

        InfoButton.Clicked -= OnInfoButtonClicked;
        StatsCalculator.OnStatChange -= OnStatChange;
    }

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= OnStatChange;

    private float GetBonus(StatType stat) => StatsCalculator.Instance.GetStatMultiplier(stat, _statSourceFlag) - StatsCalculator.Instance.GetStatBaseMultiplier(stat);

    private void OnInfoButtonClicked() => _onInfoButtonClicked?.Invoke();

    private void OnStatChange(StatChangeParams change)
    {
        if ((change.StatSourceFlag & _statSourceFlag) != 0 && _statViews.TryGetValue(change.StatType, out var view))
        {
            view.ChangeValue(GetBonus(change.StatType));
        }
    }
}

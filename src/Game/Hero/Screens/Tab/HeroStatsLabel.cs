/*
 * Shows one view per entry of Stats and keeps them current while the tab is open. Init
 * recalculates the values and sets _isShown, after which OnStatChange updates single views until
 * Exit clears the flag. The subscription lasts from OnCreated to OnDestroyed, so events that
 * arrive while hidden are dropped and the next Init catches up.
 */
using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>What the worn items and the active set add to the hero's damage, fire rate and range.</summary>
public sealed class HeroStatsLabel : Kit.Panel
{
    /// <summary>
    /// The order is the order on screen, left to right. A new entry also needs its own case in
    /// GetLabelPrefix, whose default is the name of Range.
    /// </summary>
    public static readonly StatType[] Stats = [StatType.HeroDamageMultiplier, StatType.HeroFireRateMultiplier, StatType.HeroRangeMultiplier];

    private const StatSourceFlag HeroStatSourceFlag = StatSourceFlag.HeroItemBase | StatSourceFlag.HeroItemSet | StatSourceFlag.HeroItemV2;

    private readonly Dictionary<StatType, StatView> _heroStatViews = [];
    private bool _isShown;

    public HeroStatsLabel(Action onInfoClicked)
        : base("panel_dark")
    {
        foreach (var (index, stat) in Stats.Index())
        {
            // Cells are 296 apart: the third starts at 24 + 592 = 616 and ends at 906, which
            // leaves room for the info button centred at 970.
            var view = _heroStatViews[stat] = Add(new StatView().At(24 + index * 296, 8, 290, 92));
            view.MakeCompact();
            view.Setup(stat, showStatPostfix: false);
            view.ValueLabel.Inset(104, 30, 0, 4);
            view.Add(new Kit.Text(GetLabelPrefix(stat), 26) { Align = Anchor.Left, Color = Kit.PaleBlue }.At(104, 4, 186, 32));
        }

        Add(new Kit.IconButton("info", 72) { OnClick = onInfoClicked }.CenterAt(970, 52));
    }

    public void Init()
    {
        foreach (var (stat, view) in _heroStatViews)
        {
            view.Init(CalculateValue(stat));
        }

        _isShown = true;
    }

    public void Exit() => _isShown = false;

    protected override void OnCreated()
    {
        base.OnCreated();
        StatsCalculator.OnStatChange += OnStatChange;
    }

    protected override void OnDestroyed()
    {
        StatsCalculator.OnStatChange -= OnStatChange;
        base.OnDestroyed();
    }

    /// <summary>The name of the crowd's matching stat, which is the hero's without "Hero".</summary>
    private static string GetLabelPrefix(StatType stat) => StatsDisplayConfig.Current.GetStatDisplayData(stat switch
    {
        StatType.HeroDamageMultiplier => StatType.Damage,
        StatType.HeroFireRateMultiplier => StatType.FireRate,
        _ => StatType.Range,
    })?.GetPostfix(false) ?? "";

    /// <summary>
    /// Subtracts the base multiplier, so that only the gain from the flagged sources is left: 1.25
    /// over a base of 1 gives 0.25.
    /// </summary>
    private static float CalculateValue(StatType stat) =>
        StatsCalculator.Instance.GetStatMultiplier(stat, HeroStatSourceFlag) - StatsCalculator.Instance.GetStatBaseMultiplier(stat);

    private void OnStatChange(StatChangeParams change)
    {
        // The lookup also filters out changes to stats that have no view here.
        if (_isShown && _heroStatViews.TryGetValue(change.StatType, out var view))
        {
            view.ChangeValue(CalculateValue(change.StatType));
        }
    }
}

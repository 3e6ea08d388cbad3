/*
 * Lists what the crowd has gained in each stat, below a hint on what the next era or timeline
 * keeps. Init writes the hint and calls UpdateStatsText, which can also be called alone to refresh
 * the list. GetStatValue turns each stat into a gain over its starting value, so that the filter
 * can drop those at zero or below. AddUnfinishedUpgrades then appends progress that no stat shows
 * yet. Rows are kept in _rows and reused, and the window's height follows the number of lines.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Lists every bonus that the crowd has, from all stat sources.</summary>
public sealed class IdleStatsInfoDialog : DialogBase
{
    private const float Width = 860, RowHeight = 92, RowGap = 10, HintHeight = 190, Chrome = 200 + HintHeight;

    /// <summary>Cuts a row in half, which shows that there are more.</summary>
    private const float MaxHeight = Chrome + 9.5f * (RowHeight + RowGap);

    private const string PowerHint = "Power is the damage that your crowd deals in a second, with the people who usually join on the road.";
    private const string EraHint = "In the next era your upgrades start anew, but your coins and some of your Range stay.";
    private const string HardEraHint = "In the next era your upgrades start anew and coins don't help, but some of your Range stays.";
    private const string TimelineHint = "In the next timeline your upgrades and coins start anew, but some of your Range stays.";

    private readonly Kit.Paragraph _hint = new("", 38) { Anchor = Anchor.FillTop, Size = new(-20, HintHeight), Position = new(0, -16) };
    private readonly List<Kit.StatRow> _rows = [];
    private readonly ScrollView _scrollView = new ScrollView { Content = { Fitter = null } }.Inset(0, HintHeight + 26, 0, 0);

    public IdleStatsInfoDialog()
        : base("STATS", UIColor.Blue, Width, MaxHeight) =>
        Window.Body.AddChildren(_hint, _scrollView);

    /// <summary>
    /// Gives the gain and not the stat itself: 0 means that nothing was added, and 0.25 a quarter
    /// more.
    /// </summary>
    public static float GetStatValue(StatType statType)
    {
        var stats = StatsCalculator.Instance;
        // Where the neutral value is 1, a fire rate of 1.3 gives 0.3. Range is divided by its
        // default first, so 12 over a default of 10 would give 0.2. Other stats subtract their own
        // base multiplier.
        return statType switch
        {
            // Relative to a new player's, so that what the upgrades have added counts.
            StatType.FireRate => stats.GetStat(statType, StatSourceFlag.CrowdOnly) - 1,
            StatType.Range => stats.GetStat(statType, StatSourceFlag.CrowdOnly) / PlayerData.DefaultRange - 1,
            StatType.Income => stats.GetIncome(StatSourceFlag.CrowdOnly) - 1,
            StatType.CriticalHitDamageMultiplier or StatType.AddWarrior or StatType.WarriorUpgrade => stats.GetStat(statType, StatSourceFlag.CrowdOnly) - 1,
            _ => stats.GetStatMultiplier(statType, StatSourceFlag.CrowdOnly) - stats.GetStatBaseMultiplier(statType),
        };
    }

    public override void Init()
    {
        base.Init();
        _hint.Text = $"{PowerHint} {GetEraHint(GameplayRuntimeConfig.Instance)}";
        UpdateStatsText();
        Haptics.Tap();
    }

    public override void Exit()
    {
        base.Exit();
        Haptics.Tap();
    }

    public void UpdateStatsText()
    {
        var config = StatsDisplayConfig.Current;
        // Critical damage does nothing without a chance to hit critically, so its row waits for
        // that chance.
        bool canHitCritically = GetStatValue(StatType.CriticalHitChance) > 0;
        // Needs display data as well as a gain, which is why the later lookups can't be null.
        // Sorting by the icon's text in ordinal order gives the same list in every culture, and
        // stats with equal icons keep the enum's order.
        List<(string Icon, string Name, string Value)> lines =
        [
            .. Enum.GetValues<StatType>()
                .Where(stat => GetStatValue(stat) > 0 && config.GetStatDisplayData(stat) != null && (canHitCritically || stat != StatType.CriticalHitDamageMultiplier))
                .OrderBy(stat => config.GetStatDisplayData(stat)!.Prefix, StringComparer.Ordinal)
                .Select(stat => (config.GetStatDisplayData(stat)!.Prefix, config.GetStatDisplayData(stat)!.Postfix, config.GetStatText(stat, GetStatValue(stat), StatDisplayType.ValueOnly))),
        ];
        // Added after the sorting, so these lines stay at the end.
        AddUnfinishedUpgrades(lines);
        // Runs to the larger count: 7 lines on 5 rows create two more, while 3 lines on 5 rows
        // hide the last two.
        for (int i = 0; i < Math.Max(lines.Count, _rows.Count); i++)
        {
            var row = i < _rows.Count ? _rows[i] : AddRow();
            row.Active = i < lines.Count;
            if (row.Active)
            {
                (row.Emoji.Text, row.NameLabel.Text, row.ValueLabel.Text) = lines[i];
            }
        }

        // Each row takes 102 with its gap, so 4 lines need 408 and the window becomes 798 high.
        // From 10 lines on it stays at 1359 and the list scrolls.
        float height = lines.Count * (RowHeight + RowGap);
        _scrollView.Content.Anchor = Anchor.FillTop;
        _scrollView.Content.Size = new(0, height);
        // Puts the list back to its top on each refresh.
        _scrollView.Content.Position = default;
        Window.Frame.Size = new(Width, MathF.Min(MaxHeight, height + Chrome));
    }

    /// <summary>
    /// The last era must be tested first, because only the other eras have a next one in this
    /// timeline to ask for its currency.
    /// </summary>
    private static string GetEraHint(GameplayRuntimeConfig config) =>
        config.CurrentTimeline.IsLastEra(config.CurrentEra) ? TimelineHint
        : config.GetEraByOffset(1).IdleCurrencyType == CurrencyType.Coin ? EraHint
        : HardEraHint;

    /// <summary>Upgrades that count towards a whole warrior or level.</summary>
    private static void AddUnfinishedUpgrades(List<(string Icon, string Name, string Value)> lines)
    {
        var config = StatsDisplayConfig.Current;
        // The first warrior is not a gain: 2 warriors and a progress of 0.4 give 1.4. Without a
        // level or its time machines there is no line.
        if (LevelManager.Instance.CurrentLevel?.TimeMachineManager is { } machines && machines.WarriorCount + machines.Progress - 1 is > 0.005f and var recruits)
        {
            // Missing display data only costs the line its icon here, whereas it drops a stat from
            // the list above.
            lines.Add((config.GetStatDisplayData(StatType.CapacityIncrease)?.Prefix ?? "", "Warriors per Time Machine", $"+{BalanceFormatter.Format(recruits, 1)}"));
        }

        if (PlayerData.Current.GetPromotedThirds() is > 0 and var thirds)
        {
            lines.Add((config.GetStatDisplayData(StatType.WarriorUpgrade)?.Prefix ?? "", "Warriors one level ahead", $"{thirds} of 3"));
        }
    }

    private Kit.StatRow AddRow()
    {
        // The position comes from the row count before this row is added, so the third row sits at
        // -204. Adding it to _rows first would leave a gap at the top.
        var row = new Kit.StatRow { Anchor = Anchor.FillTop, Size = new(0, RowHeight), Position = new(0, -_rows.Count * (RowHeight + RowGap)) };
        _scrollView.Content.Add(row);
        _rows.Add(row);
        return row;
    }
}

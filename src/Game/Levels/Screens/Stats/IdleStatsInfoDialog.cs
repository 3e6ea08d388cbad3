using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Lists every bonus that the crowd has, from all stat sources.</summary>
public sealed class IdleStatsInfoDialog : DialogBase
{
    private const float Width = 860, RowHeight = 84, RowGap = 10, HintHeight = 190, Chrome = 200 + HintHeight, MaxHeight = 1300;
    private const string Hint = "Power is the damage that your crowd deals in a second. Each upgrade says how much it adds. In the next era they start anew, and only some of your Range stays.";

    private readonly List<Kit.Text> _rows = [];
    private readonly ScrollView _scrollView = new ScrollView { Content = { Fitter = null } }.Inset(0, HintHeight + 26, 0, 0);

    public IdleStatsInfoDialog()
        : base("STATS", UIColor.Blue, Width, MaxHeight) =>
        Window.Body.AddChildren(new Kit.Paragraph(Hint, 38) { Anchor = Anchor.FillTop, Size = new(-20, HintHeight), Position = new(0, -16) }, _scrollView);

    public static float GetStatValue(StatType statType)
    {
        var stats = StatsCalculator.Instance;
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
        bool canHitCritically = GetStatValue(StatType.CriticalHitChance) > 0;
        List<string> lines =
        [
            .. Enum.GetValues<StatType>()
                .Where(stat => GetStatValue(stat) > 0 && config.GetStatDisplayData(stat) != null && (canHitCritically || stat != StatType.CriticalHitDamageMultiplier))
                .OrderBy(stat => config.GetStatDisplayData(stat)!.Prefix, StringComparer.Ordinal)
                .Select(stat => config.GetStatText(stat, GetStatValue(stat), useColor: true)),
        ];
        AddUnfinishedUpgrades(lines);
        for (int i = 0; i < Math.Max(lines.Count, _rows.Count); i++)
        {
            var row = i < _rows.Count ? _rows[i] : AddRow();
            row.Parent!.Active = i < lines.Count;
            row.Text = lines.ElementAtOrDefault(i) ?? "";
        }

        float height = lines.Count * (RowHeight + RowGap);
        _scrollView.Content.Anchor = Anchor.FillTop;
        _scrollView.Content.Size = new(0, height);
        _scrollView.Content.Position = default;
        Window.Frame.Size = new(Width, MathF.Min(MaxHeight, height + Chrome));
    }

    /// <summary>Upgrades that count towards a whole warrior or level.</summary>
    private static void AddUnfinishedUpgrades(List<string> lines)
    {
        var config = StatsDisplayConfig.Current;
        if (LevelManager.Instance.CurrentLevel?.TimeMachineManager is { } machines && machines.WarriorCount + machines.Progress - 1 is > 0.005f and var recruits)
        {
            string gain = $"+{BalanceFormatter.Format(recruits, 1)}".Color(config.ValueColor);
            lines.Add($"{config.GetStatDisplayData(StatType.CapacityIncrease)?.Prefix} {gain} Warriors per Time Machine");
        }

        if (PlayerData.Current.GetPromotedThirds() is > 0 and var thirds)
        {
            lines.Add($"{config.GetStatDisplayData(StatType.WarriorUpgrade)?.Prefix} {$"{thirds} of 3".Color(config.ValueColor)} Warriors one level ahead");
        }
    }

    private Kit.Text AddRow()
    {
        var text = new Kit.Text(size: 42) { Align = Anchor.Left }.Inset(24, 0, 24, 4);
        _scrollView.Content.Add(new Kit.Panel("row_dark")
        {
            Anchor = Anchor.FillTop,
            Size = new(0, RowHeight),
            Position = new(0, -_rows.Count * (RowHeight + RowGap)),
            Children = [text],
        });
        _rows.Add(text);
        return text;
    }
}

/*
 * Keeps the last announced value of each stat and compares it with the calculator's on
 * UpdateStats. Each difference is queued on the gain line, which counts from the old value to the
 * new one. The panel's own text shows just the visible stats and catches up when one of them has
 * been counted.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>A line with the damage and fire rate bonuses of some stat sources, which announces every change of their stats.</summary>
public sealed class PlayerStatsPanel : Kit.Panel, IPanel
{
    private static readonly StatType[] _visibleStats = [StatType.Damage, StatType.FireRate];

    private readonly StatSourceFlag _statSourceFlag;
    private readonly Kit.Text _statsText = new Kit.Text(size: 48).Inset(110, 0, 110, 6);
    private readonly GainLine _gainLine = new(countSeconds: 0.48f, holdSeconds: 0.8f, pauseSeconds: 0.1f) { Position = new(0, 104) };
    private readonly Dictionary<StatType, float> _lastDisplayedStats = [];

    public PlayerStatsPanel(StatSourceFlag statSourceFlag)
        : base("panel_dark")
    {
        _statSourceFlag = statSourceFlag;
        Size = new(1032, 108);
        Children = [_statsText, StatsButton, _gainLine];
    }

    /// <summary>The hosting screen handles its click.</summary>
    public Button StatsButton { get; } = new Kit.IconButton("info", 72) { Anchor = Anchor.Right.WithCenterPivot(), Position = new(-62, 2) };

    private static StatsDisplayConfig Config => StatsDisplayConfig.Current;

    /// <summary>
    /// Must run before UpdateStats, because the text looks up both visible stats in the dictionary,
    /// which is empty until this fills it.
    /// </summary>
    public void Init()
    {
        foreach (var stat in Enum.GetValues<StatType>())
        {
            _lastDisplayedStats[stat] = GetValue(stat);
        }

        RefreshStatsText();
    }

    public void Exit() => _gainLine.Stop();

    /// <summary>Plays the changes since <see cref="Init"/> or the last call. The host calls this after it changed a stat source.</summary>
    public void UpdateStats()
    {
        _gainLine.Stop();
        // Still writes the old values, as the loop below has not replaced them yet.
        RefreshStatsText();
        // The copy keeps each old value in hand while the loop overwrites the dictionary's
        // entries.
        foreach (var (stat, last) in _lastDisplayedStats.ToList())
        {
            float current = _lastDisplayedStats[stat] = GetValue(stat);
            if (current != last)
            {
                // The amount is passed without its sign because the arrow shows the direction: 0.5
                // to 0.3 reads as a down arrow with 0.2.
                string difference = GainLine.Difference(FormatDifference(stat, MathF.Abs(current - last)), current > last);
                // The callback runs after the loop has stored the new values, so the text it
                // writes is up to date.
                _gainLine.Append(last, current, value => Format(stat, value) + difference, _visibleStats.Contains(stat) ? RefreshStatsText : null);
            }
        }
    }

    private static string Format(StatType stat, float value) => Config.GetStatText(stat, value, StatDisplayType.EmojiOnly);

    private static string FormatDifference(StatType stat, float difference) => Config.GetStatDisplayData(stat) is { } data
        ? BalanceFormatter.FormatUpgradeValue(difference, data.StatModifierType, 2, prefix: data.Prefix)
        : Format(stat, difference);

    private float GetValue(StatType stat) =>
        StatsCalculator.Instance.GetStatMultiplier(stat, _statSourceFlag) - StatsCalculator.Instance.GetStatBaseMultiplier(stat);

    private void RefreshStatsText() => _statsText.Text =
        string.Join("<space=1.25em>", _visibleStats.Select(stat => Format(stat, _lastDisplayedStats[stat])));
}

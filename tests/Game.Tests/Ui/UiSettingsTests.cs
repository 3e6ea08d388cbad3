/*
 * Checks how configuration turns stat values into display text and multiplier steps into diamond
 * prices. The stat tests read StatsDisplayConfig.Current while a host exists; the price test fills
 * its own config with a short list.
 */
using Engine;
using Game.Data;
using Game.Extras;
using Game.Levels;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class UiSettingsTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Covers the special cases: 0.003 is 0.3% and rounds to +0%, a multiplier gets an x in place
    /// of a percentage, the shock wave shows its name even for ValueOnly, and Carrot, a stat
    /// reported as missing, gives Undefined.
    /// </summary>
    [Theory]
    [InlineData(StatType.Damage, 0.25f, StatDisplayType.Standard, "<sprite name=\"stat_damage\"> +25% Damage")]
    [InlineData(StatType.Damage, 0.25f, StatDisplayType.ValueOnly, "+25%")]
    [InlineData(StatType.DiamondDropEnemyChance, 0.003f, StatDisplayType.ValueOnly, "+0%")]
    [InlineData(StatType.CriticalHitDamageMultiplier, 2.5f, StatDisplayType.TextOnly, "x2.5 Crit Damage")]
    [InlineData(StatType.FinishLineShockWave, 1, StatDisplayType.ValueOnly, "Shock Wave")]
    [InlineData(StatType.Carrot, 1, StatDisplayType.Standard, "Undefined")]
    public void FormatsStatText(StatType stat, float value, StatDisplayType type, string text) =>
        Assert.Equal(text, StatsDisplayConfig.Current.GetStatText(stat, value, type));

    [Fact]
    public void StatTextSupportsColorSizeAndShortNames()
    {
        var config = StatsDisplayConfig.Current;
        Assert.Equal(
            "<color=#FFD75E><size=80%>+5%</size></color> Global Crit Chance",
            config.GetStatText(StatType.CriticalHitChance, 0.05f, StatDisplayType.TextOnly, true, "", true, 80, true));
        Assert.EndsWith(" Damage", config.GetStatText(StatType.Damage, 1, useShortenedPostfix: true));
        Assert.Equal([StatType.None, StatType.Carrot], config.LogMissingStatTypes().Order());
    }

    [Fact]
    public void TheMultiplierPriceStaysAtItsLastEntry()
    {
        var config = new LevelSuccessPanelConfig { DiamondAmounts = new() { data = { _diamondAmounts = [20, 40, 80] } } };
        // Indexes 3 and 7 lie past the three entries and give the last one, 80.
        Assert.Equal([20, 40, 80, 80, 80], new[] { 0, 1, 2, 3, 7 }.Select(config.GetCurrentMultiplierDiamondAmount));
        config.DiamondAmounts.data._diamondAmounts = [];
        // An empty list has no last entry to repeat, so the price falls back to 50.
        Assert.Equal(50, config.GetCurrentMultiplierDiamondAmount(3));
    }
}

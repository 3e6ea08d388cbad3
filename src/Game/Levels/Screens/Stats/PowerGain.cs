using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Says by how much a change raises or lowers the power on the home screen.</summary>
public static class PowerGain
{
    /// <summary>The least that doesn't round to nothing.</summary>
    public const float Noticeable = 0.005f;

    /// <summary>Changes aren't forecast.</summary>
    public static float Calculate(StatSourceFlag source, List<StatModification> changes) => 0;

    /// <param name="power">The power with the change.</param>
    public static float Calculate(float power) => CrowdPower.Calculate() is > 0 and var now ? power / now - 1 : 0;

    /// <summary>What has been gained since the power had this value.</summary>
    public static float Since(float power) => power > 0 ? CrowdPower.Calculate() / power - 1 : 0;

    /// <summary>What a bonus adds that already counts.</summary>
    public static float CalculateOwned(StatSourceFlag source, StatType statType, float value) =>
        CalculateOwned(source, [StatModification.CreateStatModification(statType, value)]);

    /// <summary>What bonuses add that already count.</summary>
    public static float CalculateOwned(StatSourceFlag source, IEnumerable<StatModification> bonuses)
    {
        float loss = Calculate(source, [.. bonuses.Select(static bonus => StatModification.CreateStatModification(bonus.StatType, -bonus.Value))]);
        return 1 / (1 + loss) - 1;
    }

    public static string Describe(float gain) => Describe("POWER", gain, isColored: true);

    /// <summary>Without colours, for a coloured background.</summary>
    public static string DescribePlain(float gain) => Describe("POWER", gain, isColored: false);

    /// <summary>Empty for a change that rounds to nothing.</summary>
    public static string DescribeRise(float gain) => gain >= Noticeable ? Describe(gain) : "";

    /// <summary>The name of a bonus and the power that it brings. Its own value, which may be hundreds of percent for little power, is shown only if it brings none.</summary>
    public static string DescribeBonus(StatType stat, float value, float gain)
    {
        var display = StatsDisplayConfig.Current;
        string name = display.GetStatDisplayData(stat) is { } data ? $"{data.Prefix} {data.Postfix}" : "";
        return $"{name}   " + (gain >= Noticeable ? Describe(gain) : display.GetStatText(stat, value, StatDisplayType.ValueOnly));
    }

    /// <param name="name">What rises or falls.</param>
    internal static string Describe(string name, float gain, bool isColored) =>
        $"{name} {(isColored ? Format(gain).Color(gain < 0 ? StatLabel.NegativeColor : Kit.Lime) : Format(gain))}";

    private static string Format(float gain) => gain.ToString("+0%;-0%;+0%", CultureInfo.InvariantCulture);
}

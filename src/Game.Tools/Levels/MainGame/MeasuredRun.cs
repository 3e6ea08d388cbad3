using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tools;

/// <summary>A run of the main game, read from the automatic player's output.</summary>
/// <param name="Place">The timeline and the era, both from 1.</param>
/// <param name="Damage">Of one shot of the whole crowd, when it was strongest.</param>
/// <param name="Growth">How many times as strong the road made the crowd; 0 if nobody reached its end.</param>
internal sealed partial record MeasuredRun((int Timeline, int Era) Place, int Level, float Damage, float Growth)
{
    /// <summary>Leaves out the era in which the player stopped, because runs with its later upgrades are missing.</summary>
    public static IEnumerable<MeasuredRun> ReadFinishedEras(IEnumerable<string> output)
    {
        var runs = output.Select(static line => Pattern().Match(line)).Where(static match => match.Success).Select(Parse).ToList();
        return runs.Where(run => run.Place != runs[^1].Place && run.Growth > 0);
    }

    private static MeasuredRun Parse(Match match)
    {
        float[] values = [.. match.Groups.Values.Skip(1).Select(static group => float.Parse(group.Value, CultureInfo.InvariantCulture))];
        return new(((int)values[0], (int)values[1]), (int)values[2], values[3], values[4]);
    }

    [GeneratedRegex(@" timeline=(\d+) era=(\d+) level=(\d+) .* damage=([\d.]+) .* growth=([\d.]+)")]
    private static partial Regex Pattern();
}

using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>The most coins that a run of the current era has earned.</summary>
internal static class CoinRecord
{
    private const string CoinsKey = "richest_run_coins", EraKey = "richest_run_era";

    /// <summary>Call after a run, before the game is saved.</summary>
    /// <returns>The coins as a multiple of the record so far; 0 for the era's first run.</returns>
    public static float Update(float coins)
    {
        var progress = LevelData.Current;
        string era = $"{progress.timelineIndex}-{progress.eraIndex}";
        float record = Preferences.Get(EraKey, "") == era ? Preferences.Get(CoinsKey, 0f) : 0;
        Preferences.Set(EraKey, era);
        Preferences.Set(CoinsKey, MathF.Max(record, coins));
        return record > 0 ? coins / record : 0;
    }
}

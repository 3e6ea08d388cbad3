using Engine;
using Game.Core;

namespace Game.Integration;

/// <summary>
/// Loads one ad format through either a single ad unit or a waterfall of price-floor tiers.
/// The highest tier with a loaded ad is shown.
/// </summary>
internal sealed class AdUnits
{
    private static readonly string[] _tierNames = ["high", "mid", "normal"];

    private readonly IAdNetwork _network;
    private readonly List<string> _units;
    private readonly Action<string> _load;
    private readonly List<float> _retryPeriods;
    private readonly HashSet<string> _loaded = [];
    private readonly Dictionary<string, int> _failures = [];

    /// <param name="unit">The unit to use unless exactly three tiers are given.</param>
    /// <param name="retryPeriods">Retry delays in seconds, indexed by the number of consecutive failures.</param>
    public AdUnits(IAdNetwork network, string unit, List<string>? tiers, Action<string> load, List<float> retryPeriods)
    {
        IsTiered = tiers?.Count == _tierNames.Length;
        _network = network;
        _units = IsTiered ? tiers! : [unit];
        _load = load;
        _retryPeriods = retryPeriods;
    }

    public bool IsTiered { get; }

    /// <summary>The highest loaded tier, or null.</summary>
    public string? BestLoadedUnit => _units.Find(_loaded.Contains);

    /// <summary>The highest loaded tier, falling back to the lowest.</summary>
    public string BestUnit => BestLoadedUnit ?? _units[^1];

    public void Load()
    {
        foreach (string unit in _units)
        {
            if (IsTiered)
            {
                _network.SetExtraParameter(unit, "disable_auto_retries", "true");
            }

            _load(unit);
        }
    }

    /// <summary>The highest tier that the network reports as ready, falling back to the lowest.</summary>
    public string FindReadyUnit() => _units.Find(_network.IsReady) ?? _units[^1];

    public void SetLoaded(string unit)
    {
        _loaded.Add(unit);
        _failures.Remove(unit);
    }

    /// <summary>Loads a new ad after the unit's last one was shown or expired.</summary>
    public void Reload(string unit)
    {
        _loaded.Remove(unit);
        _load(unit);
    }

    /// <summary>Records a failed load and schedules a retry with backoff.</summary>
    public void SetFailed(string unit)
    {
        _loaded.Remove(unit);
        int failures = _failures[unit] = _failures.GetValueOrDefault(unit) + 1;
        Host.Current.Run(LoadAfterDelay(unit, _retryPeriods[Math.Min(failures, _retryPeriods.Count) - 1]));
    }

    public void LogSelectedTier(string call, string unit)
    {
        if (IsTiered)
        {
            VaskLogger.Log($"Bidfloor test: {call}, {_tierNames[_units.IndexOf(unit)]}", LogCategoryType.Ads);
        }
    }

    private IEnumerator<Wait> LoadAfterDelay(string unit, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        _load(unit);
    }
}

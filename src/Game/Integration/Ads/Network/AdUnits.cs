using Engine;

namespace Game;

/// <summary>
/// The units through which one kind of advertisement is loaded: a single one, or the tiers of a price floor, of which the dearest
/// that found an advertisement is shown.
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

    /// <param name="unit">The only one, unless there are three tiers.</param>
    /// <param name="retryPeriods">Seconds from a first, second, … failure in a row to the next attempt.</param>
    public AdUnits(IAdNetwork network, string unit, List<string>? tiers, Action<string> load, List<float> retryPeriods)
    {
        IsTiered = tiers?.Count == _tierNames.Length;
        (_network, _units, _load, _retryPeriods) = (network, IsTiered ? tiers! : [unit], load, retryPeriods);
    }

    public bool IsTiered { get; }

    /// <summary>The dearest that is loaded, or null.</summary>
    public string? Loaded => _units.Find(_loaded.Contains);

    /// <summary>The dearest that is loaded, else the last resort.</summary>
    public string Best => Loaded ?? _units[^1];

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

    /// <summary>The dearest that the network can show at once, else the last resort.</summary>
    public string FindReady() => _units.Find(_network.IsReady) ?? _units[^1];

    public void SetLoaded(string unit)
    {
        _loaded.Add(unit);
        _failures.Remove(unit);
    }

    /// <summary>It was shown, or is too old.</summary>
    public void Renew(string unit)
    {
        _loaded.Remove(unit);
        _load(unit);
    }

    /// <summary>Nothing was found for it. It is tried again after a while.</summary>
    public void SetFailed(string unit)
    {
        _loaded.Remove(unit);
        int failures = _failures[unit] = _failures.GetValueOrDefault(unit) + 1;
        Host.Current.Run(LoadLater(unit, _retryPeriods[Math.Min(failures, _retryPeriods.Count) - 1]));
    }

    public void LogChoice(string call, string unit)
    {
        if (IsTiered)
        {
            VaskLogger.Log($"Bidfloor test: {call}, {_tierNames[_units.IndexOf(unit)]}", LogCategoryType.Ads);
        }
    }

    private IEnumerator<Wait> LoadLater(string unit, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        _load(unit);
    }
}

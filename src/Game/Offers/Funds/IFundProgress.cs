namespace Game.Offers;

/// <summary>The saved record of one fund. Each track has its own class, because their saved field names differ.</summary>
public interface IFundProgress
{
    ref bool IsPremium { get; }

    /// <summary>True once the fund's activation has been reported.</summary>
    ref bool IsActivated { get; }

    /// <summary>Keyed by step index.</summary>
    Dictionary<int, FundStepStatus> Steps { get; }
}

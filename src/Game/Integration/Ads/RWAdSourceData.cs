namespace Game;

/// <summary>What a placement gave today.</summary>
public sealed class RWAdSourceData
{
    public SerializableGuid Guid;

    /// <summary>Videos that paid out today.</summary>
    public int DailyCount;

    /// <summary>Rewards taken today without a video.</summary>
    public int FreeCount;

    public void Reset() => (DailyCount, FreeCount) = (0, 0);

    public void Log() => VaskLogger.Log($"[Source:{Guid.ToHexString()},[Daily Count:{DailyCount},Free Count:{FreeCount}]", LogCategoryType.Ads);
}

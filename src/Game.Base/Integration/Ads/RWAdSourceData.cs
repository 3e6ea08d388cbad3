using Game.Core;

namespace Game.Integration;

/// <summary>Saved daily counters of one placement.</summary>
public sealed class RWAdSourceData
{
    public SerializableGuid Guid;

    /// <summary>Videos rewarded today.</summary>
    public int DailyCount;

    /// <summary>Free claims made today.</summary>
    public int FreeCount;

    public void Reset()
    {
        DailyCount = 0;
        FreeCount = 0;
    }
}

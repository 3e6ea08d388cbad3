namespace Game.Tools;

/// <summary>One way to run the next metres, and what would come of it.</summary>
internal sealed class RunPlan
{
    public const int MaxItems = 64;

    private readonly float[] _fire = new float[MaxItems];
    private ulong _gone;

    /// <summary>Where to steer now.</summary>
    public int FirstLane { get; set; }

    /// <summary>What the crowd has collected, less what it has lost, as a share of its strength.</summary>
    public float Gain { get; set; }

    /// <summary>The gain with what can still be collected. Null for a lane that can't be reached.</summary>
    public float? Score { get; set; }

    public void CopyFrom(RunPlan other)
    {
        other._fire.CopyTo(_fire, 0);
        (_gone, FirstLane, Gain, Score) = (other._gone, other.FirstLane, other.Gain, other.Score);
    }

    public void Start(int lane)
    {
        Array.Clear(_fire);
        (_gone, FirstLane, Gain, Score) = (0, lane, 0, 0);
    }

    /// <summary>For how many seconds the whole crowd has shot at an item, or as many parts of it for longer.</summary>
    public float GetFire(int item) => _fire[item];

    public void AddFire(int item, float seconds) => _fire[item] += seconds;

    public bool IsGone(int item) => (_gone & (1UL << item)) != 0;

    public void Remove(int item) => _gone |= 1UL << item;
}

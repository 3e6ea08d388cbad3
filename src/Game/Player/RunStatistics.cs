namespace Game.Player;

/// <summary>What a run's result tells about the way there.</summary>
public sealed class RunStatistics
{
    private int _initialCrowd;

    /// <summary>How many warriors joined on the road; null before the finish line.</summary>
    public int? Recruits { get; private set; }

    /// <summary>How many fighters reached the finish line.</summary>
    public int Arrived { get; private set; }

    /// <summary>How many died on the road.</summary>
    public int FallenOnRoad { get; private set; }

    public void Begin(CrowdController crowd) => _initialCrowd = crowd.GetAliveWarriorCount();

    public void CrossFinishLine(CrowdController crowd)
    {
        FallenOnRoad = crowd.Fallen;
        Arrived = crowd.GetAliveWarriorCount();
        Recruits = Arrived + FallenOnRoad - _initialCrowd;
    }
}

using Game.Data;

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

    /// <summary>The <see cref="CrowdPower"/> on the home screen when the run began.</summary>
    public float InitialPower { get; private set; }

    /// <summary>The <see cref="CrowdPower"/> that reached the finish line.</summary>
    public float Power { get; private set; }

    /// <summary><see cref="Power"/> as a multiple of that on the home screen, which counts the warriors who usually join; 0 before the finish line.</summary>
    public float RoadGrowth { get; private set; }

    /// <summary>The part of <see cref="RoadGrowth"/> that came from the blessings, which the power on the home screen leaves out.</summary>
    public float BlessingGrowth { get; private set; } = 1;

    /// <summary>The same for gates for fire rate.</summary>
    public float FireRateGrowth { get; private set; }

    /// <summary>The same for range.</summary>
    public float RangeGrowth { get; private set; }

    /// <summary>The same for shots at a time.</summary>
    public float ShotGrowth { get; private set; }

    /// <param name="power">That on the home screen.</param>
    /// <param name="blessedPower">The same with the blessings.</param>
    public void Begin(CrowdController crowd, float power, float blessedPower)
    {
        (_initialCrowd, InitialPower) = (crowd.GetAliveWarriorCount(), power);
        BlessingGrowth = power > 0 ? blessedPower / power : 1;
    }

    public void CrossFinishLine(CrowdController crowd, PlayerShooterController shooter, float power)
    {
        Power = power;
        RoadGrowth = InitialPower > 0 ? power / InitialPower : 0;
        FireRateGrowth = 1 + shooter.FireRateGain;
        RangeGrowth = 1 + shooter.RangeGain;
        ShotGrowth = 1 / (1 + shooter.GetShotCountGain(PlayerData.Current.ShotCount));
        FallenOnRoad = crowd.Fallen;
        Arrived = crowd.GetAliveWarriorCount();
        Recruits = Arrived + FallenOnRoad - _initialCrowd;
    }
}

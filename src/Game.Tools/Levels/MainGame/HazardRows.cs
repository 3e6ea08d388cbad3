using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Rows with enemies, saws and obstacles. Each leaves a way past on one side.</summary>
internal static class HazardRows
{
    private const float RunUp = 10; // chargers set out 25 m ahead, and must not arrive while the crowd is busy with the row before

    /// <summary>Shooters pay coins but shoot back; the other side is safe and empty.</summary>
    public static void Shooters(EraRoad road)
    {
        foreach (float x in (float[])[0.3f, 1.8f, 3.3f])
        {
            road.Shooter(road.OtherSide * x);
        }
    }

    public static void Patrol(EraRoad road)
    {
        for (int i = 0; i < 3; i++)
        {
            road.Shooter(road.OtherSide * (i - 0.5f) * 1.6f).Sweep(1.6f, 1.6f + 0.3f * i, fromLeft: i % 2 == 0);
            road.Z += 1;
        }
    }

    /// <summary>The coins are bait.</summary>
    public static void Ambush(EraRoad road)
    {
        foreach (float x in (float[])[0.4f, 1.9f, 3.4f])
        {
            road.Shooter(road.OtherSide * x).Emerge();
        }

        road.Z += 3;
        road.Coins(road.OtherSide);
    }

    /// <summary>A line across the road that is open at one end. Coins reward those who break through.</summary>
    public static void Phalanx(EraRoad road)
    {
        foreach (float x in (float[])[-0.6f, 0.8f, 2.2f, 3.6f])
        {
            road.Guard(road.OtherSide * x);
        }

        road.Z += 4;
        road.Coins(road.OtherSide, size: 3);
    }

    public static void Dancers(EraRoad road)
    {
        for (int i = 0; i < 4; i++)
        {
            road.Dancer(road.OtherSide * 1.5f).Sweep(2.4f, 1.3f + 0.2f * i, fromLeft: i % 2 == 0);
            road.Z += 0.8f;
        }

        road.Coins(road.Side);
    }

    /// <summary>A wedge of runners that home in on the crowd.</summary>
    public static void Stampede(EraRoad road)
    {
        road.Z += RunUp;
        for (float half = 0.7f; half < 3; half += 0.9f)
        {
            road.Charger(KamikazeType.Runner, road.Side * 1.5f - half);
            road.Charger(KamikazeType.Runner, road.Side * 1.5f + half);
            road.Z += 1.2f;
        }
    }

    public static void Bombers(EraRoad road)
    {
        road.Z += RunUp;
        road.Charger(KamikazeType.Bomber, road.Side * 1.6f);
        road.Charger(KamikazeType.Bomber, road.Side * 3.2f);
        road.Z += 2;
        road.Gate(UpgradeType.FireRate, 0.7f, road.Side);
    }

    public static void Slalom(EraRoad road)
    {
        road.Coins(road.Side);
        road.Saw(road.OtherSide);
        road.Z += 16;
        road.Coins(road.OtherSide);
        road.Saw(road.Side);
        road.Z += 8;
    }

    /// <summary>A blunt blade across the whole road throws the crowd back into the shooters' fire.</summary>
    public static void Bumper(EraRoad road)
    {
        road.Add(new ObstacleSpawnData { Health = 1 }, 0);
        road.Z += 3;
        road.Shooter(road.Side * 1.6f);
        road.Shooter(road.Side * 3.2f);
    }
}

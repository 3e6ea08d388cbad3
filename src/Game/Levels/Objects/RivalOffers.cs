using System.Numerics;

namespace Game.Levels;

/// <summary>
/// Of a time machine and whatever else stands beside it on the other side of the road, the crowd gets only one. Two gates see to that themselves.
/// </summary>
public static class RivalOffers
{
    /// <summary>Between rivals along the road, in metres.</summary>
    public const float MaxDistance = 5;

    /// <summary>For how many metres the crowd usually shoots at what it runs at, from one row of the road to the next.</summary>
    public const float FireWay = 7;

    private const float MinWidth = 3.4f; // across the road

    public static bool AreRivals(Spawnable first, Spawnable second)
    {
        var distance = Vector3.Abs(first.WorldPosition - second.WorldPosition);
        return (first is TimeMachine || second is TimeMachine) && distance.X > MinWidth && distance.Z < MaxDistance;
    }

    public static IRivalOffer? FindRivalOf(Spawnable spawnable)
    {
        foreach (var child in spawnable.Parent!.Children)
        {
            if (child is Spawnable other and IRivalOffer offer && AreRivals(spawnable, other))
            {
                return offer;
            }
        }

        return null;
    }

    public static void CloseRivalsOf(Spawnable taken)
    {
        foreach (var child in taken.Parent!.Children)
        {
            if (child is Spawnable other and IRivalOffer offer && AreRivals(taken, other))
            {
                offer.Expire();
            }
        }
    }
}

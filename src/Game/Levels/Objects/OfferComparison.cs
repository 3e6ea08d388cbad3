using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Two offers that seem to make the crowd equally stronger are no choice: the larger number must clearly be the better one, also after what the
/// guards of either offer take. This tells which gains of an offer are clear beside its rival's.
/// </summary>
/// <param name="Weaker">With at most this gain, the offer is clearly worse.</param>
/// <param name="Even">With this gain, both leave the crowd equally strong.</param>
/// <param name="Stronger">With at least this gain, the offer is clearly better.</param>
/// <param name="GuardedMore">Positive if the offer's guards take more than the rival's, negative if they take less.</param>
internal readonly record struct OfferComparison(float Weaker, float Even, float Stronger, float GuardedMore)
{
    /// <summary>Offers whose gains differ by less than this factor are worth the same to a player.</summary>
    private const float ClearRatio = 1.3f;

    /// <summary>The same for what guards leave of them, which the player can only guess.</summary>
    private const float GuardedRatio = 1.6f;

    /// <summary>What enemies take from a crowd that shoots at them, as a share of what they would take from one that doesn't.</summary>
    private const float StruckShare = 0.6f;

    private const float MaxGuardDistance = 9, MaxGuardOffset = 1.75f; // in metres, before what they guard and to its sides; not in the middle of the road

    /// <returns>Null if the rival doesn't make the crowd stronger, or once the crowd has shot at it.</returns>
    public static OfferComparison? Create(Spawnable offer, IRivalOffer? rival, PlayerManager player)
    {
        float gain = rival is { WasHit: false } ? rival.ForeseeGain(player) : 0;
        if (gain <= 0)
        {
            return null;
        }

        float kept = GetKeptShare(offer), rivalKept = GetKeptShare((Spawnable)rival!);
        float remains = MathF.Max(0, (1 + gain) * rivalKept - 1);
        float guardedMore = MathF.Round(rivalKept - kept, 2);
        float ratio = guardedMore == 0 ? ClearRatio : GuardedRatio;
        return new OfferComparison(
            guardedMore > 0 ? gain : MathF.Min(gain / ClearRatio, (1 + remains / ratio) / kept - 1), // a smaller number behind more guards is clear
            (1 + remains) / kept - 1,
            guardedMore < 0 ? gain : MathF.Max(gain * ClearRatio, (1 + remains * ratio) / kept - 1),
            guardedMore);
    }

    public bool IsUnclear(float gain) => gain > Weaker && gain < Stronger;

    /// <summary>What the saws and enemies that guard an offer leave of a crowd that takes it: 1 without any.</summary>
    private static float GetKeptShare(Spawnable offer)
    {
        float share = 1;
        foreach (var child in offer.Parent!.Children)
        {
            var distance = offer.WorldPosition - child.WorldPosition;
            if (distance.Z is > 0 and < MaxGuardDistance && MathF.Abs(distance.X) < MaxGuardOffset)
            {
                share *= 1 - (child is Obstacle { IsLethal: true } ? Obstacle.GetKillShare(hits: 0) : GetStrikeShare(child));
            }
        }

        return share;
    }

    private static float GetStrikeShare(SceneObject enemy)
    {
        foreach (var part in enemy.Children)
        {
            if (part is RoadEnemyWarrior warrior && warrior.IsHittable())
            {
                return StruckShare * warrior.StrikeShare;
            }
        }

        return 0;
    }
}

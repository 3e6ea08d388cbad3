using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>Sends a leaf to a target, grows a vine around it and squeezes it in pulses.</summary>
public sealed class VineSkillStrategy : ChampionSkillStrategy
{
    /// <summary>Seconds that the leaf flies, and that the vine takes to grow or wither.</summary>
    private const float SpawnDelay = 1, SpawnDuration = 0.3f;
    private const float PunchPower = 0.2f;

    public int ImpulseCount;
    public float ImpulseInterval;
    public SkillLook Leaf = new();

    public override void Prepare(ObjectPoolData pools)
    {
        base.Prepare(pools);
        Leaf.Prepare(pools);
    }

    internal override bool Advance(SkillCast cast)
    {
        if (cast.At(0))
        {
            cast.Target = SkillTargets.FindAhead(cast.Position + Jitter(), ProbeRadius, Range);
            cast.Aim = PointAhead(cast);
            cast.Show(Leaf, cast.Position + ShootingOffset);
            cast.Show(Look, cast.Aim);
        }

        cast.Aim = SkillTargets.PositionOf(cast.Target, cast.Aim);
        var leaf = cast.Props[0];
        var vine = cast.Props[1];
        leaf.WorldPosition = Vector3.Lerp(cast.Position + ShootingOffset, cast.Aim + SkillTargets.Chest, cast.Progress(0, SpawnDelay, Ease.OutSine));
        if (cast.At(SpawnDelay))
        {
            leaf.Hide();
        }

        float grown = SpawnDelay + SpawnDuration;
        float withers = grown + ImpulseCount * ImpulseInterval;
        float height = cast.Progress(SpawnDelay, SpawnDuration, Ease.OutBack) - cast.Progress(withers, SpawnDuration, Ease.InOutSine);
        float pulse = MathF.Pow(MathF.Sin(MathF.PI * ImpulseCount * cast.Progress(grown, withers - grown, Ease.Linear)), 4);
        vine.WorldPosition = cast.Aim;
        vine.Size = height * (1 + PunchPower * pulse);
        while (cast.TryStep(ImpulseCount, ImpulseInterval, out _, grown + ImpulseInterval / 2))
        {
            Look.PlayHit(cast.Aim + SkillTargets.Chest);
            cast.Hit(cast.Target, cast.Damage / ImpulseCount, cast.Aim.WithAddY(3));
        }

        return cast.Elapsed < (cast.Target == null ? SpawnDelay : withers + SpawnDuration);
    }
}

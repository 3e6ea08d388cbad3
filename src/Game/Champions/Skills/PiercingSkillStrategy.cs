namespace Game.Champions;

/// <summary>One wide shot; each target that it pierces takes the whole damage.</summary>
public sealed class PiercingSkillStrategy : ChampionSkillStrategy
{
    public int PierceCount = 5;
    public float ProjectileSpeed = 25;

    internal override bool Advance(SkillCast cast)
    {
        cast.Launch(StraightProjectile.Template, Look, cast.Position + ShootingOffset).Init(cast.Damage, Range, ProjectileSpeed, PierceCount);
        return false;
    }
}

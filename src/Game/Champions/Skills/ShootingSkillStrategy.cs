using System.Numerics;
using Game.Data;
using Game.Player;

namespace Game.Champions;

/// <summary>Fires one of the crowd's bullets. Its damage comes from the skill damage stat alone.</summary>
public sealed class ShootingSkillStrategy : ChampionSkillStrategy
{
    private static readonly Vector3 _bulletOffset = new(0.25f, 1.25f, 0.75f);

    public BulletType BulletType;

    internal override bool Advance(SkillCast cast)
    {
        Bullet.Template.Take()?.Spawn(cast.Position + _bulletOffset, cast.Warrior.GetCalculatedStat(StatType.Range), BulletType, cast.Warrior, cast.Damage);
        return false;
    }

    protected override float GetDamage(ChampionWarrior warrior) =>
        warrior.GetCalculatedStat(StatType.Damage) * warrior.GetCalculatedStat(StatType.ChampionSkillDamageMultiplier);
}

using Game.Champions;
using Game.Data;
using Game.Player;

namespace Game.Extras;

/// <summary>Fires one of the crowd's bullets. Its damage comes from the skill damage stat alone.</summary>
public sealed class ShootingSkillStrategy : ChampionSkillStrategy
{
    public BulletType BulletType;

    internal override bool Advance(SkillCast cast)
    {
        Bullet.Template.Take()?.Spawn(cast.Position + ShootingOffset, cast.Warrior.GetCalculatedStat(StatType.Range), BulletType, cast.Warrior, cast.Damage);
        return false;
    }

    protected override float GetDamage(ChampionWarrior warrior) =>
        warrior.GetCalculatedStat(StatType.Damage) * warrior.GetCalculatedStat(StatType.ChampionSkillDamageMultiplier);
}

using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Pets;

/// <summary>Sends a pet's shot after the nearest target ahead, or straight on if there is none.</summary>
public sealed class HomingProjectileAttackStrategy
{
    public float ScanRadius = 3.6f;

    /// <summary>Metres per second; a slower shot than the crowd's would be overtaken.</summary>
    public float ProjectileSpeed = 25;
    public Vector3 ProjectileSpawnOffset = new(0, 1.25f, 1);

    private const float SkillRaycastOffsetZ = 1.5f, SkillRaycastHalfExtendsY = 5;

    public void Execute(Pet pet)
    {
        float damage = pet.Damage;
        float range = pet.GetStat(StatType.Range);
        int count = PlayerShootingSettings.GetShotCount(pet.GetStat(StatType.DoubleShotChance), pet.GetStat(StatType.TripleShotChance), 1);
        var target = FindTarget(pet.WorldPosition, range * ProjectileSpeed);
        foreach (float x in PlayerShootingSettings.Current.GetShootingOffsetsForShotCount(count))
        {
            var start = pet.WorldPosition + ProjectileSpawnOffset + new Vector3(x, 0, 0);
            bool isCrit = Rng.Shared.NextFloat() < pet.GetStat(StatType.CriticalHitChance);
            float factor = isCrit ? pet.GetStat(StatType.CriticalHitDamageMultiplier) : 1;
            PetProjectile.Template.Take(start)?.Init(pet, damage * factor, ProjectileSpeed, isCrit, range - ProjectileSpawnOffset.Z / ProjectileSpeed, target);
            RunEffects.Current.MuzzleFlash.Take(start);
        }
    }

    private IHittable? FindTarget(Vector3 from, float reach)
    {
        var center = from + new Vector3(0, 0, SkillRaycastOffsetZ);
        var up = new Vector3(0, SkillRaycastHalfExtendsY, 0);
        return Contacts.Sweep(new(center + up, center - up, ScanRadius), Vector3.UnitZ, reach - SkillRaycastOffsetZ, Layers.Hittable | Layers.Hazard, out var hit)
            && hit.Is<IHittable>(out var target) && target.IsHittable() ? target : null;
    }
}

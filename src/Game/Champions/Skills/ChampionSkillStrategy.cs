using System.Numerics;
using System.Text.Json.Serialization;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Champions;

/// <summary>A skill that a champion casts on a timer. Holds only configuration; the state of a running cast is in <see cref="SkillCast"/>.</summary>
[JsonConverter(typeof(KindConverter<ChampionSkillStrategy>))]
public abstract class ChampionSkillStrategy
{
    /// <summary>Metres ahead of the champion at which the search for a target starts.</summary>
    public const float SkillRaycastOffsetZ = 1.5f;

    protected const float ProbeRadius = 0.5f;
    protected static readonly Vector3 ShootingOffset = new(0.25f, 1.25f, 1);

    public string Kind = "";
    public string Name = "";

    /// <summary>May name fields, as in &lt;f:DamageMultiplier&gt;.</summary>
    public string Description = "";

    /// <summary>Seconds between two casts.</summary>
    public float Interval = 6;

    /// <summary>The damage of one cast, as a multiple of the champion's damage.</summary>
    public float DamageMultiplier = 1;
    public Sprite Sprite = null!;
    public Sound Sound = null!;

    /// <summary>Metres that the skill reaches ahead.</summary>
    public float Range = 25;

    /// <summary>The skill's projectile or main prop.</summary>
    public SkillLook Look = new();

    /// <summary>True to finish a cast that has begun, whatever happens to the champion.</summary>
    internal virtual bool IsUnstoppable => false;

    /// <summary>False for the kinds that the skill damage stat doesn't raise.</summary>
    protected virtual bool UsesSkillDamageStat => true;

    public string GetDescription() => StringUtils.ReplaceFieldsWithValues(this, Description);

    /// <summary>Loads the skill's models and fills its effects' pools, so that the first cast doesn't stall a frame.</summary>
    public virtual void Prepare(ObjectPoolData pools) => Look.Prepare(pools);

    public void Execute(ChampionWarrior championWarrior)
    {
        championWarrior.Cast.Begin(this, GetDamage(championWarrior));
        RunSounds.Current.Skill.Play(Sound);
    }

    /// <summary>Plays one frame of the cast, starting at time 0. Returns false once it is over; projectiles in flight go on.</summary>
    internal abstract bool Advance(SkillCast cast);

    protected virtual float GetDamage(ChampionWarrior warrior) => warrior.GetCalculatedStat(StatType.Damage) *
        (DamageMultiplier + (UsesSkillDamageStat ? warrior.GetCalculatedStat(StatType.ChampionSkillDamageMultiplier) : 0));

    /// <summary>A random origin for a narrow search, so that repeated casts pick different targets.</summary>
    protected static Vector3 Jitter() => new(Rng.Shared.Range(-1, 1), Rng.Shared.Range(-0.5f, 2), SkillRaycastOffsetZ);

    protected Vector3 PointAhead(SkillCast cast) => cast.Position.WithAddZ(Range);
}

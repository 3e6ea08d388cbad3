using System.Globalization;
using Game.Champions;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Tools;

/// <summary>Sums the damage that walls and enemies take until it is disposed, by dealer. Damage beyond a wall block's health does not count.</summary>
internal sealed class DamageShares : IDisposable
{
    private double _crowd, _hero, _champions, _skills, _pets;

    public DamageShares() => DamageMeter.Dealt += Add;

    public void Dispose() => DamageMeter.Dealt -= Add;

    /// <summary>In percent, as <c>name=value</c> pairs.</summary>
    public override string ToString()
    {
        double percent = Math.Max(1, _crowd + _hero + _champions + _skills + _pets) / 100;
        return string.Create(
            CultureInfo.InvariantCulture,
            $"by_hero={_hero / percent:0.0} by_champions={_champions / percent:0.0} by_skills={_skills / percent:0.0} by_pets={_pets / percent:0.0}");
    }

    private void Add(object? dealer, IHittable target, float damage)
    {
        damage = target switch
        {
            Hexagon block => Math.Clamp(block.HexHealth, 0, damage),
            EnemyWarriorBase enemy => Math.Clamp(enemy.Health, 0, damage),
            _ => 0,
        };
        _crowd += dealer is Warrior ? damage : 0;
        _hero += dealer is HeroWarrior ? damage : 0;
        _champions += dealer is ChampionWarrior ? damage : 0;
        _skills += dealer is SkillCast ? damage : 0;
        _pets += dealer is Pet ? damage : 0;
    }
}

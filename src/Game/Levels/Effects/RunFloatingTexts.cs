using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Damage numbers and other floating texts shown during a run.</summary>
public static class RunFloatingTexts
{
    public static readonly FloatingTextStyle Damage = new() { Size = 0.34f, Color = Color.FromHex("#FFB7A6"), Seconds = 0.4f, Rise = 0.5f, Drift = 0 };
    public static readonly FloatingTextStyle CriticalDamage = new() { Size = 0.45f, Color = Color.FromHex("#FF7A5C"), Seconds = 0.4f, Rise = 0.5f, Drift = 0 };
    public static readonly FloatingTextStyle HeroicDamage = new() { Size = 0.34f, Color = Color.FromHex("#D9A6FF"), Seconds = 0.4f, Rise = 0.5f, Drift = 0 };
    public static readonly FloatingTextStyle HeroicCriticalDamage = new() { Size = 0.45f, Color = Color.FromHex("#B45CFF"), Seconds = 0.4f, Rise = 0.5f, Drift = 0 };
    public static readonly FloatingTextStyle Bonus = new() { Size = 0.6f, Color = Color.FromHex("#B6FF6A"), Seconds = 0.9f, Rise = 1.2f };
    public static readonly FloatingTextStyle Miss = new() { Size = 0.5f, Color = Color.FromHex("#C9D2E3"), Seconds = 0.7f };

    /// <summary>Hits on one target in one moment share a number.</summary>
    public static void ShowDamage(IHittable target, Vector3 at, float damage, bool isCritical, bool isHeroic)
    {
        var style = isHeroic ? isCritical ? HeroicCriticalDamage : HeroicDamage : isCritical ? CriticalDamage : Damage;
        FloatingTexts.Show(style, at, damage, target);
    }

    public static void ShowMiss(Vector3 at) => FloatingTexts.Show(Miss, at, "Miss");

    public static void ShowInstantKill(Vector3 at) => FloatingTexts.Show(Bonus, at, "Instant kill!");

    public static void ShowCloned(Vector3 at) => FloatingTexts.Show(Bonus, at, "Cloned!");

    public static void ShowDoubled(Vector3 at) => FloatingTexts.Show(Bonus, at, "x2");

    public static void ShowKeyUpgraded(Vector3 at) => FloatingTexts.Show(Bonus, at, "Rare!");
}

using System.Numerics;
using Engine;

namespace Game;

/// <summary>The numbers and words that pop up over the road.</summary>
public static class RunTexts
{
    public static readonly FloatingStyle Damage = new() { Size = 0.42f, Seconds = 0.5f, Rise = 0.7f };
    public static readonly FloatingStyle CriticalDamage = new() { Size = 0.8f, Color = Color.Hex("#FFC62E"), Seconds = 0.7f };
    public static readonly FloatingStyle HeroicDamage = new() { Size = 0.42f, Color = Color.Hex("#D9A6FF"), Seconds = 0.5f, Rise = 0.7f };
    public static readonly FloatingStyle HeroicCriticalDamage = new() { Size = 0.8f, Color = Color.Hex("#B45CFF"), Seconds = 0.7f };
    public static readonly FloatingStyle Word = new() { Size = 0.6f, Color = Color.Hex("#B6FF6A"), Seconds = 0.9f, Rise = 1.2f };
    public static readonly FloatingStyle Miss = new() { Size = 0.5f, Color = Color.Hex("#C9D2E3"), Seconds = 0.7f };

    public static void ShowDamage(Vector3 at, float damage, bool isCritical, bool isHeroic) =>
        FloatingTexts.Show(isHeroic ? isCritical ? HeroicCriticalDamage : HeroicDamage : isCritical ? CriticalDamage : Damage, at, damage);

    public static void ShowMiss(Vector3 at) => FloatingTexts.Show(Miss, at, "Miss");

    public static void ShowInstantKill(Vector3 at) => FloatingTexts.Show(Word, at, "Instant kill!");

    public static void ShowCloned(Vector3 at) => FloatingTexts.Show(Word, at, "Cloned!");

    public static void ShowDoubled(Vector3 at) => FloatingTexts.Show(Word, at, "x2");

    public static void ShowEnhanced(Vector3 at) => FloatingTexts.Show(Word, at, "Rare!");
}

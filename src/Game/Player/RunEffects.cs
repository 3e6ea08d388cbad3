using System.Numerics;
using Engine;

namespace Game;

/// <summary>The small bursts of a run.</summary>
public static class RunEffects
{
    public static readonly Effect Hit = new("hit", new Emitter
    {
        Count = 5, Life = new(0.12f, 0.25f), Speed = new(3, 6), Size = new(0.1f, 0.2f),
        From = Color.Hex("#FFF3B0"), To = Color.Hex("#FF9F2E00"), Adds = true, Streak = 0.03f,
    });

    public static readonly Effect CriticalHit = new("critical hit", new Emitter
    {
        Count = 12, Life = new(0.2f, 0.4f), Speed = new(4, 8), Size = new(0.15f, 0.3f),
        From = Color.Hex("#FFE14D"), To = Color.Hex("#FF5A2E00"), Adds = true, Streak = 0.04f,
    });

    public static readonly Effect Blood = new("blood", new Emitter
    {
        Count = 14, Life = new(0.3f, 0.55f), Speed = new(2, 5), Size = new(0.12f, 0.28f), Gravity = -9,
        From = Color.Hex("#F0425A"), To = Color.Hex("#B0203A"),
    });

    public static readonly Effect LevelUp = new("level up", new Emitter
    {
        Count = 16, Life = new(0.4f, 0.7f), Speed = new(1, 2.5f), Size = new(0.12f, 0.22f), Radius = 0.5f, Spread = 25,
        From = Color.Hex("#FFE14D"), To = Color.Hex("#B6FF6A00"), Adds = true,
    });

    public static readonly Effect FireRate = new("fire rate", new Emitter
    {
        Count = 8, Life = new(0.25f, 0.45f), Speed = new(1, 3), Size = new(0.1f, 0.2f), Spread = 60,
        From = Color.Hex("#FFD75E"), To = Color.Hex("#FF7A1E00"), Adds = true,
    });

    public static readonly Effect Upgrade = new("upgrade", new Emitter
    {
        Count = 40, Life = new(0.5f, 0.9f), Speed = new(2, 5), Size = new(0.15f, 0.3f), Radius = 1, Spread = 40,
        From = Color.Hex("#9FE3FA"), To = Color.Hex("#9B5DE500"), Adds = true,
    });

    public static readonly Effect GatePassed = new("gate passed", new Emitter
    {
        Count = 30, Life = new(0.4f, 0.8f), Speed = new(3, 7), Size = new(0.12f, 0.25f), Radius = 1, Gravity = -6,
        From = Color.Hex("#8EDCF8"), To = Color.Hex("#3E8EF000"), Adds = true,
    });
}

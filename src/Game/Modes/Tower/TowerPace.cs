namespace Game.Modes;

/// <summary>Shows the end of a tower fight at the usual pace: the boss's last steps, or his last health.</summary>
public sealed class TowerPace(TowerBoss boss) : FightPace
{
    private const float MaxTimeScale = 3;

    protected override float FindTimeScale() =>
        float.Lerp(1, MaxTimeScale, Math.Clamp(MathF.Min(boss.WayLeft, boss.CurrentHealth / boss.MaxHealth), 0, 1));
}

/*
 * Works in two phases, told apart by whether cast.Target is null. While it is, each frame searches
 * again, and the cast gives up after SearchSeconds. Once a target is found, TrySendShadows
 * restarts the clock and shows one shadow per slash. From then on Advance poses the shadows from
 * that clock, lands the slashes and lets the shadows vanish.
 */
using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Champions;

/// <summary>The ninja glows and sends shadows that dash at a target from all sides; then their slashes land.</summary>
public sealed class NinjaSlashesSkillStrategy : ChampionSkillStrategy
{
    private const float SearchSeconds = 1, GrowSeconds = 0.2f, DashSeconds = 0.2f, AttackSeconds = 0.5f;

    public int SlashesCount = 1;
    public float SlashesDelay = 0.025f, WarriorsScale = 1.5f, TargetFromOffset = 1.5f;

    protected override bool UsesSkillDamageStat => false;

    internal override bool Advance(SkillCast cast)
    {
        cast.Warrior.WarriorVisualsController.View.Overlay = Look.Color.Fade(0.6f);
        if (cast.Target == null && !TrySendShadows(cast))
        {
            return cast.Elapsed < SearchSeconds;
        }

        // Aim doubles as the last known position, so the shadows have a place to stand around if
        // the target goes.
        cast.Aim = SkillTargets.PositionOf(cast.Target, cast.Aim);
        // With the defaults the slash lands at 0.525 s, the shadow starts to vanish at 0.55 s and
        // the cast ends at 0.75 s.
        float slashesAt = SlashesCount * SlashesDelay + AttackSeconds, vanishAt = slashesAt + SlashesCount * SlashesDelay;
        for (int i = 0; i < cast.Props.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / SlashesCount);
            // With the default offset a shadow appears 2.5 * 1.6 = 4 m from the target and dashes
            // in to 2.5 * 0.9 = 2.25 m.
            float distance = (1 + TargetFromOffset) * (1.6f - 0.7f * cast.Progress(i * SlashesDelay + GrowSeconds, DashSeconds, Ease.OutQuart));
            var shadow = cast.Props[i];
            shadow.WorldPosition = Vector3.Lerp(cast.Position, cast.Aim + new Vector3(sin, 0, cos) * distance, cast.Progress(i * SlashesDelay, GrowSeconds, Ease.InOutSine));
            shadow.LookAt(cast.Aim);
            shadow.Size = WarriorsScale * (cast.Progress(i * SlashesDelay, GrowSeconds, Ease.OutQuart) - cast.Progress(vanishAt, GrowSeconds, Ease.InQuad));
        }

        while (cast.TryStep(SlashesCount, SlashesDelay, out int slash, slashesAt) && SkillTargets.IsValid(cast.Target))
        {
            var point = cast.Aim + SkillTargets.Chest;
            Look.PlayHit(point);
            cast.Hit(cast.Target, GetDamage(cast.Warrior) / SlashesCount, point.WithAddY(1) + Rng.Shared.InUnitSphere() * (slash == 0 ? 0 : 2));
        }

        return cast.Elapsed < vanishAt + GrowSeconds;
    }

    private bool TrySendShadows(SkillCast cast)
    {
        if ((cast.Target = SkillTargets.FindAhead(cast.Position + ShootingOffset.WithAddZ(SkillRaycastOffsetZ), ProbeRadius, Range)) == null)
        {
            return false;
        }

        // Without this, a target found after 0.8 s would meet a timeline that, with the defaults,
        // is already over at 0.75 s.
        cast.RestartClock();
        for (int i = 0; i < SlashesCount; i++)
        {
            ChampionClone.Show(cast, Look.Color.Fade(0.55f), "attack");
        }

        return true;
    }
}

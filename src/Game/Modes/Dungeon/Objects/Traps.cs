using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>What the dungeon's traps share.</summary>
internal static class Traps
{
    private const float AudibleAhead = 24, AudibleBehind = 5;

    public static SceneObject CreatePart(string model, float shadowRadius = 0) =>
        new() { Name = model, Components = [new ModelView { Model = Assets.Get<Model>(model), ShadowRadius = shadowRadius }] };

    /// <summary>The translucent disc that fills a danger ring; its radius is 1.</summary>
    public static SceneObject CreateDangerFill() =>
        new() { Name = "Danger", Components = [new ModelView { Model = Assets.Get<Model>("dungeon_danger_disc"), Tint = Color.White.Fade(0.5f) }] };

    /// <param name="radius">Inclusive.</param>
    public static void KillClosestWarriors(IPlayer player, Vector3 point, float radius, int maxCount, SceneObject source)
    {
        var formation = player.GetCrowdController().FormationController;
        for (int i = 0; i < maxCount && formation.TryGetClosestWarrior(point, out var warrior) && Vector3.Distance(warrior!.WorldPosition, point) <= radius; i++)
        {
            warrior.Hit(HitInfo.Lethal(source));
        }
    }

    public static void KillTouchedWarrior(Contact contact, SceneObject source)
    {
        if (contact.Is<WarriorBase>(out var warrior))
        {
            warrior.Hit(HitInfo.Lethal(source));
        }
    }

    /// <summary>Every trap of a level runs all the time, but only those near the crowd are heard and felt.</summary>
    public static bool IsNearCrowd(SceneObject trap) =>
        Camera.Main?.Follow is { } crowd && trap.WorldPosition.Z - crowd.WorldPosition.Z is > -AudibleBehind and < AudibleAhead;
}

using Engine;

namespace Game.Levels;

/// <summary>Finds what catches the crowd's shots on their way to a target, for forecasts.</summary>
internal static class ShotCover
{
    /// <summary>Half of a gate, in metres. What stands further to the side lets the shots pass.</summary>
    private const float HalfWidth = 2.3f;

    /// <summary>True if this road object stands before the target and catches shots.</summary>
    public static bool Covers(this SceneObject cover, SceneObject target) =>
        cover.WorldPosition.Z < target.WorldPosition.Z && MathF.Abs(cover.WorldPosition.X - target.WorldPosition.X) < HalfWidth && CatchesShots(cover);

    private static bool CatchesShots(SceneObject cover) => cover is IHittable hittable ? hittable.IsHittable() : cover is IUnhittable && cover.ActiveInScene;
}

using System.Numerics;

namespace Engine;

/// <summary>The usual motions of an object.</summary>
public partial class SceneObject
{
    public Tween MoveTo(Vector3 world, float seconds) =>
        Tween.To(this, static thing => thing.WorldPosition, static (thing, place) => thing.WorldPosition = place, world, seconds);

    public Tween MoveLocalTo(Vector3 local, float seconds) =>
        Tween.To(this, static thing => thing.LocalPosition, static (thing, place) => thing.LocalPosition = place, local, seconds);

    /// <summary>One arc through the air. It keeps its speed unless it gets an ease.</summary>
    public Tween JumpTo(Vector3 world, float height, float seconds)
    {
        var motion = TweenRunner.Start<JumpMotion>(this, seconds);
        motion?.Set(world, height);
        return new Tween(motion).Ease(Ease.Linear);
    }

    public Tween ScaleTo(float scale, float seconds) => ScaleTo(new Vector3(scale), seconds);

    public Tween ScaleTo(Vector3 scale, float seconds) =>
        Tween.To(this, static thing => thing.LocalScale, static (thing, scale) => thing.LocalScale = scale, scale, seconds);

    /// <summary>Turn the short way.</summary>
    public Tween TurnTo(Vector3 localAngles, float seconds)
    {
        var motion = TweenRunner.Start<TurnMotion>(this, seconds);
        motion?.Set(localAngles);
        return new Tween(motion);
    }

    /// <summary>Turn by so much, also by whole turns.</summary>
    public Tween SpinBy(Vector3 angles, float seconds)
    {
        var motion = TweenRunner.Start<SpinMotion>(this, seconds);
        motion?.Set(angles);
        return new Tween(motion);
    }

    /// <summary>Knock it away and let it swing back to exactly where it was.</summary>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="elasticity">How far it swings to the other side, 0 to 1.</param>
    public Tween Punch(Pose what, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var motion = TweenRunner.Start<SwingMotion>(this, seconds);
        motion?.SetPunch(what, by, Swings(vibrato, seconds), elasticity);
        return new Tween(motion).Ease(Ease.Linear);
    }

    /// <summary>Rattle it in changing directions; it ends exactly where it was.</summary>
    /// <param name="randomness">Degrees by which each swing may leave the line of the last one.</param>
    public Tween Shake(Pose what, float strength, float seconds, int vibrato = 10, float randomness = 90, bool fade = true)
    {
        var motion = TweenRunner.Start<SwingMotion>(this, seconds);
        motion?.SetShake(what, strength, Swings(vibrato, seconds), randomness, fade);
        return new Tween(motion).Ease(Ease.Linear);
    }

    private static int Swings(int vibrato, float seconds) => Math.Max(2, (int)(vibrato * seconds));
}

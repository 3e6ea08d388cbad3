using System.Numerics;

namespace Engine;

/// <summary>Tween shortcuts for the transform.</summary>
public partial class SceneObject
{
    public Tween MoveTo(Vector3 world, float seconds) =>
        Tween.To(this, static obj => obj.WorldPosition, static (obj, position) => obj.WorldPosition = position, world, seconds);

    public Tween MoveLocalTo(Vector3 local, float seconds) =>
        Tween.To(this, static obj => obj.LocalPosition, static (obj, position) => obj.LocalPosition = position, local, seconds);

    /// <summary>Jumps along a parabolic arc. The default ease is linear.</summary>
    public Tween JumpTo(Vector3 world, float height, float seconds)
    {
        var tweener = TweenRunner.Start<JumpTweener>(this, seconds);
        tweener?.Set(world, height);
        return new Tween(tweener).Ease(Ease.Linear);
    }

    public Tween ScaleTo(float scale, float seconds) => ScaleTo(new Vector3(scale), seconds);

    public Tween ScaleTo(Vector3 scale, float seconds) =>
        Tween.To(this, static obj => obj.LocalScale, static (obj, scale) => obj.LocalScale = scale, scale, seconds);

    /// <summary>Rotates to local Euler angles along the shortest path.</summary>
    public Tween RotateTo(Vector3 localAngles, float seconds)
    {
        var tweener = TweenRunner.Start<RotateToTweener>(this, seconds);
        tweener?.Set(localAngles);
        return new Tween(tweener);
    }

    /// <summary>Rotates by Euler angles, which may exceed 360 degrees.</summary>
    public Tween RotateBy(Vector3 angles, float seconds)
    {
        var tweener = TweenRunner.Start<RotateByTweener>(this, seconds);
        tweener?.Set(angles);
        return new Tween(tweener);
    }

    /// <summary>Displaces a transform channel and lets it spring back to its exact start value.</summary>
    /// <param name="vibrato">Oscillations per second.</param>
    public Tween Punch(TransformChannel channel, Vector3 by, float seconds, int vibrato = 10)
    {
        var tweener = TweenRunner.Start<ShakeTweener>(this, seconds);
        tweener?.SetPunch(channel, by, OscillationCount(vibrato, seconds));
        return new Tween(tweener).Ease(Ease.Linear);
    }

    /// <summary>Shakes a transform channel in random directions, ending at its exact start value.</summary>
    /// <param name="randomness">The maximum random deviation of each oscillation's direction, in degrees.</param>
    public Tween Shake(TransformChannel channel, float strength, float seconds, int vibrato = 10, float randomness = 90, bool fade = true)
    {
        var tweener = TweenRunner.Start<ShakeTweener>(this, seconds);
        tweener?.SetShake(channel, strength, OscillationCount(vibrato, seconds), randomness, fade);
        return new Tween(tweener).Ease(Ease.Linear);
    }

    private static int OscillationCount(int vibrato, float seconds) => Math.Max(2, (int)(vibrato * seconds));
}

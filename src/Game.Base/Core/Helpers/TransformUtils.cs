using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Shared transform helpers and animations.</summary>
public static class TransformUtils
{
    /// <summary>Invisibly small but not zero, to avoid division by zero.</summary>
    public static readonly Vector3 InteractAnimationEndScale = new(float.Epsilon);

    /// <summary>The disappear animation of a consumed object: swells, shrinks to nothing and sinks.</summary>
    public static Sequence PlayInteractAnimation(this SceneObject sceneObject, float duration, float delay = 0, Action? onComplete = null)
    {
        var sequence = Sequence.Of(sceneObject)
            .Interval(delay)
            .Append(sceneObject.ScaleTo(InteractAnimationEndScale, MathF.Max(0, duration - 0.1f)).Ease(Ease.InBack.Overshoot(3)))
            .Join(Tween.To(
                sceneObject,
                static sceneObject => sceneObject.LocalPosition.Y,
                static (sceneObject, height) => sceneObject.LocalPosition = sceneObject.LocalPosition.WithY(height),
                sceneObject.LocalPosition.Y - 0.5f,
                duration).Ease(Ease.Linear));
        return onComplete == null ? sequence : sequence.OnComplete(onComplete);
    }
}

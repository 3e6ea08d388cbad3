/*
 * Holds the whole egg and its two halves on one stage and shows either the one or the others. The
 * calls go from Init through spawn and shake to crack, and Init has to come again before the next
 * egg. All animations share _motion, through which a later step ends the one before.
 */
using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The summon's egg: it rises, shakes ever harder and bursts into two halves.</summary>
public sealed class PetEggToRawTextureRenderer : ModelToRawTextureRenderer
{
    public const float SpawnSeconds = 0.8f;

    private const float CrackSeconds = 0.6f;

    private readonly SceneObject _egg, _top, _bottom;
    private Sequence _motion;

    public PetEggToRawTextureRenderer()
    {
        _egg = AddModel("egg_whole");
        _top = AddModel("egg_top");
        _bottom = AddModel("egg_bottom");
        Frame(1.5f, 0.36f);
    }

    public void Init()
    {
        // Killed first, or it would write over the reset pose. The reset is needed because a crack
        // leaves the halves moved, turned and shrunk to nothing.
        _motion.Kill();
        foreach (var part in new[] { _egg, _top, _bottom })
        {
            part.Active = part == _egg;
            part.LocalPosition = Vector3.Zero;
            part.LocalAngles = Vector3.Zero;
            part.LocalScale = Vector3.One;
        }
    }

    public void StartSpawnAnimation() => _motion = Sequence.Of(this)
        .Append(_egg.MoveLocalTo(Vector3.Zero, SpawnSeconds).From(new Vector3(0, -0.4f, 0)).Ease(Ease.OutBack))
        .Join(_egg.ScaleTo(1, SpawnSeconds).From(Vector3.Zero).Ease(Ease.OutBack))
        .Join(Tween.To(_egg, static _ => -360f, static (egg, yaw) => egg.LocalAngles = new(0, yaw, 0), 0f, SpawnSeconds));

    public void StartShakeAnimation(float seconds)
    {
        // Completed and not killed, so that an egg still rising jumps to its full size and place
        // before it shakes.
        _motion.Complete();
        _motion = Sequence.Of(this).Append(Tween.To(_egg, static _ => 0f, Shake, 1f, seconds).Ease(Ease.Linear));
    }

    public void PlayCrackAnimation()
    {
        // A kill is enough here, as the egg is hidden at once and its last pose doesn't matter.
        _motion.Kill();
        _egg.Active = false;
        _top.Active = true;
        _bottom.Active = true;
        _motion = Sequence.Of(this).Ease(Ease.OutQuad);
        Throw(_top, new(0.08f, 0.42f, 0), -35);
        Throw(_bottom, new(-0.1f, -0.3f, 0), 25);
    }

    private static void Shake(SceneObject egg, float progress)
    {
        // The phase is 20p + 25p², 16.25 radians halfway and 45 at the end, so the swings quicken.
        // Their reach grows from 5 to 17 degrees, and the scale below ends at 1.15.
        egg.LocalAngles = new(0, 0, MathF.Sin(progress * (20 + 25 * progress)) * (5 + 12 * progress));
        egg.LocalScale = new(1 + 0.15f * progress * progress);
    }

    /// <summary>
    /// Insert places each tween at a fixed time, so both halves fly together from 0. They shrink in
    /// the second half, from 0.3 to 0.6 seconds.
    /// </summary>
    private void Throw(SceneObject half, Vector3 target, float roll) => _motion
        .Insert(0, half.MoveLocalTo(target, CrackSeconds))
        .Insert(0, Tween.To(half, static _ => 0f, static (part, angle) => part.LocalAngles = new(0, 0, angle), roll, CrackSeconds))
        .Insert(CrackSeconds / 2, half.ScaleTo(0, CrackSeconds / 2));

    private SceneObject AddModel(string name) => Stage.Add(new SceneObject { Components = [new ModelView { Model = Assets.Get<Model>(name) }] });
}

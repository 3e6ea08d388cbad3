using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>The chains around a <see cref="LockableSpawnable"/>.</summary>
public sealed class ChainLocker : Locker
{
    private readonly SceneObject _chainParent, _lockParent;
    private readonly Label _healthText;
    private Tween _chainTween, _lockTween;

    public ChainLocker(int health)
        : base(health)
    {
        Children =
        [
            _chainParent = new SceneObject { Name = "Chain", Components = [new ModelView { Model = Assets.Get<Model>("chain_lock") }] },
            _lockParent = new SceneObject
            {
                Name = "Padlock",
                LocalPosition = new(0, 1.7f, 0),
                Components = [new ModelView { Model = Assets.Get<Model>("chain_padlock") }],
            },
            WorldLabel.Create(out _healthText, new Vector3(0, 1.2f, -0.6f), 80),
        ];
        Active = IsLocked;
        _healthText.Write($"-{Health}");
    }

    public override void Hit()
    {
        base.Hit();
        _healthText.Write($"-{Health}");
        _chainTween.Complete();
        _chainTween = _chainParent.Punch(TransformChannel.Scale, new Vector3(0.1f), 0.2f, vibrato: 1);
        _lockTween.Complete();
        _lockTween = _lockParent.Punch(TransformChannel.Rotation, new Vector3(RollSwing(), RollSwing(), RollSwing()), 0.2f, vibrato: 1);
        if (!IsLocked)
        {
            _chainTween.Complete();
            _lockTween.Complete();
            RunEffects.Current.ChainBroken.Take(_lockParent.WorldPosition);
            Active = false;
        }
    }

    /// <summary>In degrees.</summary>
    private static int RollSwing() => Rng.Shared.NextInt(40) - 20;
}

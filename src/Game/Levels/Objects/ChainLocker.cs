using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A chain lock that loses one health per hit. The first contact knocks the player back; the second removes the locked
/// object.
/// </summary>
public sealed class ChainLocker : SceneObject
{

    private readonly SceneObject _chainParent;
    private readonly Label _healthText;
    private readonly ILockable _lockable;
    private int _health;
    private int _interactCount;
    private Tween _chainTween;

    public ChainLocker(ILockable lockable, int health)
    {
        (_lockable, _health) = (lockable, health);
        IsLocked = health > 0;
        Children =
        [
            _chainParent = new SceneObject { Name = "Chain", Components = [new ModelView { Model = Assets.Get<Model>("chain_lock") }] },
            WorldLabel.Create(out _healthText, new Vector3(0, 2.6f, -1.2f), 90),
        ];
        Active = IsLocked;
        _healthText.Text = $"-{_health}";
    }

    public bool IsLocked { get; private set; }

    public void Hit()
    {
        _health--;
        _healthText.Text = $"-{_health}";
        _chainTween.Complete();
        _chainTween = _chainParent.Punch(TransformChannel.Scale, new Vector3(0.1f), 0.2f, vibrato: 1);
        if (_health <= 0)
        {
            IsLocked = false;
            _chainTween.Complete();
            RunEffects.Current.EnemyDied.Take(WorldPosition + new Vector3(0, 1.5f, -1));
            Active = false;
        }
    }

    public void Interact(IPlayer player)
    {
        if (_interactCount++ == 0)
        {
            player.Bump();
        }
        else
        {
            _lockable.ChainUnlockFailed();
        }
    }
}

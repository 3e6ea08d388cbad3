using Engine;

namespace Game.Player;

/// <summary>Relays an animator's "shoot" event to a shooter. Until it is bound, attack clips play without firing.</summary>
public sealed class ShootCallback
{
    private IShooter? _shooter;

    public ShootCallback(Animator animator) => animator.On("shoot", _ => _shooter?.ShootTriggered());

    public void Init(IShooter shooter) => _shooter = shooter;
}

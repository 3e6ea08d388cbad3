using Engine;

namespace Game.Player;

/// <summary>Relays an animator's "shoot" event to a shooter. Until it is bound, attack clips play without firing.</summary>
public sealed class ShootCallback
{
    private IShooter? _shooter;

    public ShootCallback(Animator animator) => animator.On("shoot", _ => Shoot());

    /// <summary>An effect built into the shooter's model, restarted with every shot.</summary>
    public ParticleSystem? ShootParticle { get; set; }

    public void Init(IShooter shooter) => _shooter = shooter;

    public void Shoot()
    {
        if (_shooter != null)
        {
            _shooter.ShootTriggered();
            ShootParticle?.Play();
        }
    }
}

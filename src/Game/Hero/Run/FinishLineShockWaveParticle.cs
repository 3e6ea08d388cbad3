/*
 * Moves a pooled particle emitter forward at a constant speed until its timer runs out, then hands
 * it back to the pool. Enabling it starts the particles, Update advances position and timer
 * together, and the return to the pool clears the timer so that the next use gets its full
 * lifetime.
 */
using Engine;

namespace Game.Hero;

/// <summary>The shock wave effect that travels from the finish line across the hexagon wall.</summary>
public sealed class FinishLineShockWaveParticle : SceneObject, IPoolable
{
    public static readonly Template<FinishLineShockWaveParticle> Template = new(() => new FinishLineShockWaveParticle());

    private static readonly Effect _wave = new("shock wave", new Emitter
    {
        Rate = 120,
        Lifetime = new(0.2f, 0.4f),
        Speed = new(0, 1),
        Size = new(0.3f, 0.7f),
        Radius = 2.5f,
        StartColor = Color.FromHex("#9FE3FA"),
        EndColor = Color.FromHex("#3E8EF000"),
        Additive = true,
    });

    private readonly ParticleSystem _particles = new(_wave);
    private readonly float _speed = 10;
    private readonly float _lifetime = 10;
    private float _timer;

    private FinishLineShockWaveParticle() => Children = [_particles];

    void IPoolable.OnReturnedToPool() => _timer = 0;

    protected override void OnEnabled() => _particles.Play();

    protected override void Update()
    {
        // At speed 10 for 10 seconds, the wave covers about 100 units along Forward before it
        // returns.
        if (_timer >= _lifetime)
        {
            Return();
            return;
        }

        WorldPosition += Forward * (_speed * Time.Delta);
        _timer += Time.Delta;
    }
}

using Engine;

namespace Game.Levels;

/// <summary>Sparks for as long as it is active.</summary>
public sealed class BurningFuse : SceneObject
{
    private readonly ParticleSystem _sparks = new(Assets.Get<Effect>("fuse"));

    public BurningFuse() => Children = [_sparks];

    protected override void OnFirstFrame() => _sparks.Play();
}

namespace Engine;

/// <summary>
/// A prefab of <see cref="ParticleSystem"/>: <c>hit.Take(at)</c> plays a pooled instance, which returns to the pool when it ends.
/// Defined in code, or as a list of emitters in a file under <c>effects</c>.
/// </summary>
public sealed class Effect(string name, params Emitter[] emitters) : Template<ParticleSystem>(null!, name)
{
    static Effect() => AssetStore.Register("effects", ".json", source => new Effect(source.Name, source.Store.Tables.Read<Emitter[]>(source.Path)));

    public IReadOnlyList<Emitter> Emitters { get; } = emitters;

    internal override SceneObject CreateInstance() => new ParticleSystem(this);
}

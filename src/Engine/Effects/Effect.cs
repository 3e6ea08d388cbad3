namespace Engine;

/// <summary>
/// A template of <see cref="Particles"/>: <c>hit.Take(at)</c> plays one from its pool, and it returns itself.
/// Written in code, or as a file of <c>effects</c> with a list of emitters.
/// </summary>
public sealed class Effect(string name, params Emitter[] emitters) : Template<Particles>(null!, name)
{
    static Effect() => AssetStore.Register("effects", ".json", source => new Effect(source.Name, source.Store.Tables.Read<Emitter[]>(source.Path)));

    public IReadOnlyList<Emitter> Emitters { get; } = emitters;

    internal override SceneObject Make() => new Particles(this);
}

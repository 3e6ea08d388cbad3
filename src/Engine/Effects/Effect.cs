namespace Engine;

/// <summary>A template of <see cref="Particles"/>: <c>hit.Take(at)</c> plays one from its pool, and it returns itself.</summary>
public sealed class Effect(string name, params Emitter[] emitters) : Template<Particles>(() => throw new NotSupportedException(), name)
{
    public IReadOnlyList<Emitter> Emitters { get; } = emitters;
}

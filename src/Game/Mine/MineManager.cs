namespace Game;

/// <summary>The mine below the road.</summary>
public sealed class MineManager : Singleton<MineManager>
{
    public MineCellEffectorsController MineCellEffectorsController { get; } = new();

    public void Init() { }
}

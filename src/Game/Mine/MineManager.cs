using Game.Core;

namespace Game.Mine;

/// <summary>Entry point of the mine feature.</summary>
public sealed class MineManager : Singleton<MineManager>
{
    public MineCellEffectorsController MineCellEffectorsController { get; } = new();

    public void Init() { }
}

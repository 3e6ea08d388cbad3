namespace Game;

/// <summary>The mine below the road.</summary>
public sealed class MineManager : Singleton<MineManager>
{
    public void Init() { }
}

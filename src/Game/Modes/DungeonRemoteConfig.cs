namespace Game;

public sealed class DungeonRemoteConfig
{
    public void Init() { }
}

namespace Game;

/// <summary>What can be opened and closed.</summary>
public interface IPanel
{
    void Init();

    void Exit();
}

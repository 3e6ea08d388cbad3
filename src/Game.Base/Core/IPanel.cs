namespace Game.Core;

/// <summary>A view that can be opened and closed.</summary>
public interface IPanel
{
    void Init();

    void Exit();
}

namespace Game.Ui;

/// <summary>A view that can be opened and closed.</summary>
public interface IPanel
{
    void Init();

    void Exit();
}

namespace Game.Ui;

/// <summary>A label that shows one piece of game state.</summary>
public interface ILabel
{
    /// <summary>Refreshes the label from the current state.</summary>
    void UpdateData();
}

namespace Game.Ui;

/// <summary>Shows what the rules of a feature report. <see cref="UIManager"/> creates one instance of each implementing class.</summary>
public interface IUIListener
{
    /// <summary>Called once at boot, after all managers: subscribe to the feature's events here.</summary>
    void Listen(UIManager ui);
}

namespace Game.Ui;

/// <summary>Holds automatic popups back. <see cref="PopupController"/> creates one instance of each implementing class.</summary>
public interface IPopupGuard
{
    /// <summary>True while no popup may open on entering the menu.</summary>
    bool InterruptsMenuPopups { get; }

    /// <summary>True if a tutorial is about to run, which also blocks <see cref="PopupController.TryTriggerPopupByType"/>.</summary>
    bool IsTutorialDue => false;
}

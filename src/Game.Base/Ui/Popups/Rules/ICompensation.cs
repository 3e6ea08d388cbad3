namespace Game.Ui;

/// <summary>
/// A refund for a feature that was switched off; while it is due, its popup replaces all other menu popups.
/// <see cref="PopupController"/> creates one instance of each implementing class.
/// </summary>
public interface ICompensation
{
    PopupType PopupType { get; }

    bool IsDue { get; }
}

using Game.Data;

namespace Game.Ui;

/// <summary>
/// A refund for a feature that was switched off; while it is due, its popup replaces all other menu popups.
/// <see cref="PopupController"/> creates one instance of each implementing class.
/// </summary>
public interface ICompensation
{
    PopupType PopupType { get; }

    /// <summary>Of several that are due, the lowest comes first; the others follow on later menu entries.</summary>
    int Order { get; }

    bool IsDue { get; }
}

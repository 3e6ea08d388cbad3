using Game.Data;

namespace Game.Ui;

/// <summary>A feature that asks for popups in the menu. <see cref="PopupController"/> creates one instance of each implementing class.</summary>
public interface IPopupSource
{
    /// <summary>Called once at boot, after all managers: subscribe <see cref="PopupController.AddPopupToQueue"/> to the feature's events here.</summary>
    void InitActivatedOfferPopups(PopupController controller)
    {
    }

    IEnumerable<PopupType> GetLevelPopups(int globalLevelIndex) => [];

    /// <summary>Asked once per launch.</summary>
    IEnumerable<PopupType> GetSessionPopups() => [];
}

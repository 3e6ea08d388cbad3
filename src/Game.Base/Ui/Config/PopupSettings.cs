using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Timing of the popups.</summary>
[Table]
public sealed class PopupSettings : BaseRemoteSO<PopupSettingsData>
{
    public static PopupSettings Current => Tables.Get<PopupSettings>("popup_settings");
}

/// <summary>All values are in seconds.</summary>
public sealed class PopupSettingsData
{
    [ValidRange(0, 10)] public float showUpTime = 0.8f;
    [ValidRange(0, 10)] public float waitForContinueButton = 1.5f;

    /// <summary>Minimum time between automatic popups.</summary>
    public float popupShowIntervalInSeconds;
}

using Engine;

namespace Game;

/// <summary>When popups come.</summary>
[Table]
public sealed class PopupSettings : BaseRemoteSO<PopupSettingsData>
{
    public static PopupSettings Current => Tables.Get<PopupSettings>("popup_settings");
}

/// <summary>All in seconds.</summary>
public sealed class PopupSettingsData
{
    public float showUpTime = 0.8f;
    public float waitForContinueButton = 1.5f;

    /// <summary>Between two popups that come by themselves.</summary>
    public float popupShowIntervalInSeconds;
}

/*
 * Init replaces the levels set here with those from RemoteConfig, asking for two keys per popup.
 */
using Game.Data;

namespace Game.Ui;

/// <summary>Start level and level interval of the shop popups.</summary>
public sealed class PopupRemoteConfig
{
    public PopupRule NoAds = new() { StartLevel = 51, LevelInterval = 15 };
    public PopupRule StarterPack = new() { StartLevel = 50, LevelInterval = 10 };
    public PopupRule TimelinePack = new() { StartLevel = 2, LevelInterval = 10 };

    public void Init()
    {
        NoAds.Read("no_ads_popup");
        StarterPack.Read("starter_pack_popup");
        TimelinePack.Read("timeline_pack_popup");
    }
}

public sealed class PopupRule
{
    public int StartLevel, LevelInterval;

    public void Read(string popup)
    {
        // The current value is passed as the fallback. For "no_ads_popup" the keys are
        // "no_ads_popup_start_level" and "no_ads_popup_level_interval".
        StartLevel = RemoteConfig.GetInt(popup + "_start_level", StartLevel);
        LevelInterval = RemoteConfig.GetInt(popup + "_level_interval", LevelInterval);
    }
}

using Engine;

namespace Game;

/// <summary>The way from the program's start to the game's own: the publisher's part starts, the player settles what has to be settled.</summary>
public sealed class OmbreluxUI
{
    private const string FlowTag = "OMBRELUX-FLOW";
    private const float DefaultMinimumSeconds = 1.5f;

    private readonly double _startTime = Time.Real;

    /// <summary>Ends when the game may be loaded. It never ends for a player who may not play.</summary>
    public IEnumerator<Wait> Init()
    {
        var core = Ombrelux.Init();
        yield return Wait.For(core.StartUp(isOldUser: false, gdprSupported: true));
        if (core.Consent.IsUpdateRequired(core.OpenResponse))
        {
            yield return Refuse("UPDATE NEEDED", "This version is too old. Please install the new one.");
        }

        if (core.OpenResponse.compliance is { blocked: true })
        {
            yield return Refuse("NO ENTRY", "This account can't play at the moment.");
        }

        yield return Wait.For(core.Consent.Ask(core.OpenResponse));
        yield return Wait.For(LoadGameScene());
    }

    /// <summary>The publisher may want its first picture to be seen for a while.</summary>
    private IEnumerator<Wait> LoadGameScene()
    {
        OmbreluxLog.Log(FlowTag, "END. OMBRELUXUI - LoadGameScene");
        float minimum = RemoteConfig.GetFloat("ombrelux_minimum_time_to_load_gamescene", DefaultMinimumSeconds);
        while (minimum > 0 && Time.Real - _startTime <= minimum)
        {
            yield return Wait.Frame;
        }

        OmbreluxLog.Log("LOAD", "Loading Game Scene");
    }

    private static Wait Refuse(string header, string message)
    {
        AppManager.Instance.AppManagerUIController.ShowMessage(header, message, "QUIT", static _ => Desktop.Quit());
        return Wait.Until(static () => false);
    }
}

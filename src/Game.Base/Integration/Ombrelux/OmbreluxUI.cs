/*
 * Runs the startup steps in a fixed order, with Init waiting for each: SDK start, the consent
 * dialog, consent collection, then the splash delay. The middle steps read the open response from
 * the core, which is why they come after StartUp. The splash delay counts from the construction of
 * this object, so time spent in the earlier steps shortens it.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>The startup flow before the managers initialize: starts the publisher SDK and collects consent.</summary>
public sealed class OmbreluxUI
{
    private const string FlowTag = "OMBRELUX-FLOW";
    private const float DefaultMinimumSeconds = 1.5f, MaxMinimumSeconds = 20;

    /// <summary>ISO 3166 country codes.</summary>
    private const string EeaCountries = "AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IS IT LI LT LU LV MT NL NO PL PT RO SE SI SK";

    private readonly double _startTime = Time.Real;

    /// <summary>Completes when the game may load. Never completes for a blocked player.</summary>
    public IEnumerator<Wait> Init()
    {
        var core = Ombrelux.Init();
        yield return Wait.For(core.StartUp(isOldUser: false, gdprSupported: true));
        yield return Wait.For(OnOpen(core.OpenResponse));
        yield return Wait.For(core.ConsentProvider.Collect(GetConsentContext(core.OpenResponse), OnConsentReady));
        yield return Wait.For(LoadGameScene());
    }

    private static IEnumerator<Wait> OnOpen(OpenResponse response)
    {
        OmbreluxLog.Log(FlowTag, $"Ombrelux Open Result, we can start the game or show gdpr -> {response.consent_required}");
        if (!response.consent_required)
        {
            OmbreluxLog.Log(FlowTag, "2. OmbreluxUI - ONOPEN - ANDROID - GDPR IS NOT REQUIRED");
            yield break;
        }

        OmbreluxLog.Log(FlowTag, "2. OmbreluxUI - ONOPEN - ANDROID - GDPR IS REQUIRED");
        bool isAnswered = false;
        var dialogs = AppManager.Instance.Dialogs;
        dialogs.ShowMessage("CONTENT", response.consent_text ?? "", "I AGREE", () =>
        {
            isAnswered = true;
            dialogs.Close();
        });
        // The flow stays here until the button callback sets the captured flag, so consent
        // collection cannot begin before the player agrees.
        yield return Wait.Until(() => isAnswered);
        OmbreluxLog.Log(FlowTag, "3. OMBRELUXUI - PlayGame - ANDROID");
    }

    /// <summary>
    /// The length check matters because the list is searched as plain text: an empty string would
    /// be found in it, and so would "T B". With two letters only whole codes match, so "de" gives
    /// true, while "US" and null give false.
    /// </summary>
    private static ConsentContext GetConsentContext(OpenResponse response) => new(
        RemoteConfig.GetBool("is_uc_enabled", true),
        response.user_country is { Length: 2 } country && EeaCountries.Contains(country, StringComparison.OrdinalIgnoreCase),
        RemoteConfig.GetBool("is_cmp_forced", false));

    private static void OnConsentReady(bool isInitialized, bool shouldCollectConsent)
    {
        if (isInitialized)
        {
            Ombrelux.Event("cmp_popup_ready_to_display", -1, Params.New().Set("shouldCollectConsent", shouldCollectConsent ? "True" : "False"));
        }

        OmbreluxLog.Log(FlowTag, $"4. OMBRELUXUI - LoadGameSceneWithCmp - IOS - ISINITIALIZED {(isInitialized ? "TRUE" : "FALSE")}");
    }

    /// <summary>Keeps the splash screen visible for the remotely configured minimum time.</summary>
    private IEnumerator<Wait> LoadGameScene()
    {
        OmbreluxLog.Log(FlowTag, "END. OMBRELUXUI - LoadGameScene");
        float minimum = RemoteConfig.GetFloat("ombrelux_minimum_time_to_load_gamescene", DefaultMinimumSeconds, max: MaxMinimumSeconds);
        // If the earlier steps took 1.2 s and the minimum is 1.5 s, this waits about 0.3 s more. A
        // minimum of zero or less skips the wait.
        while (minimum > 0 && Time.Real - _startTime <= minimum)
        {
            yield return Wait.Frame;
        }

        OmbreluxLog.Log("LOAD", "Loading Game Scene");
    }
}

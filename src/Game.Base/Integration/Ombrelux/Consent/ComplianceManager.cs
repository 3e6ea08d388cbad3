/*
 * Runs as a coroutine during startup and checks for a required update first, then for a blocked
 * account. Either one shows a message and waits forever, so the caller never gets past it. A
 * response without compliance data counts as not blocked.
 */
using Engine;
using Game.Core;

namespace Game.Integration;

/// <summary>Halts startup with a message if an update is required or the account is blocked.</summary>
internal static class ComplianceManager
{
    public static IEnumerator<Wait> Check(OpenResponse response, IConsentProvider consentProvider)
    {
        if (consentProvider.IsUpdateRequired(response))
        {
            yield return BlockWithMessage("UPDATE NEEDED", "This version is too old. Please install the new one.");
        }

        if (response.compliance is { blocked: true })
        {
            yield return BlockWithMessage("NO ENTRY", "This account can't play at the moment.");
        }
    }

    private static Wait BlockWithMessage(string header, string message)
    {
        AppManager.Instance.Dialogs.ShowMessage(header, message, "QUIT", Desktop.Quit);
        // The condition never becomes true, which is what holds startup; the dialog alone would
        // not.
        return Wait.Until(static () => false);
    }
}

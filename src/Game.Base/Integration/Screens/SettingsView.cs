using Engine;
using Game.Core;
using Game.Ui;
using Newtonsoft.Json;

namespace Game.Integration.Screens;

/// <summary>The privacy notice returned by the publisher's service.</summary>
internal sealed class SettingsView
{
    private const float TimeoutSeconds = 15;

    public string title = "PRIVACY";
    public string body = "This can't be read at the moment. Please try again later.";

    /// <summary>Opens a loading dialog and fills it when the response arrives, unless the player has closed it.</summary>
    public static IEnumerator<Wait> Show()
    {
        var dialogs = AppManager.Instance.AppManagerUIController;
        dialogs.ShowMessage("LOADING", "");
        var response =
            PublisherRequests.Send(HttpMethod.Post, ServiceSettings.Current.Host + "/v3/settings", JsonConvert.SerializeObject(new SessionRecord()), TimeoutSeconds);
        yield return Wait.For(response);
        StorageOps.TryRead<SettingsView>(response, out var view, out _);
        if (dialogs.Dialog is { IsEnabled: true, Message: "" })
        {
            dialogs.ShowMessage(view.title, view.body);
        }
    }
}

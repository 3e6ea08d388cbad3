using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>What the publisher's service says about the player's data.</summary>
internal sealed class SettingsView
{
    private const float Patience = 15;

    public string title = "PRIVACY";
    public string body = "This can't be read at the moment. Please try again later.";

    /// <summary>The view is there at once and filled when the answer comes, unless the player has closed it by then.</summary>
    public static IEnumerator<Wait> Show()
    {
        var shell = AppManager.Instance.AppManagerUIController;
        shell.ShowMessage("LOADING", "");
        var record = new BaseData();
        record.FillBaseData(OmbreluxCore.Instance?.GetCurrentSession().start_time ?? 0);
        var answer = PublisherRequests.Send(HttpMethod.Post, ServiceSettings.Current.Host + "/v3/settings", JsonConvert.SerializeObject(record), Patience);
        yield return Wait.For(answer);
        StorageOps.TryRead<SettingsView>(answer, out var view, out _);
        if (shell.Dialog is { IsEnabled: true, Message: "" })
        {
            shell.ShowMessage(view.title, view.body);
        }
    }
}

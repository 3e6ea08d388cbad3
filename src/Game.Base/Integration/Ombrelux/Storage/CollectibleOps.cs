/*
 * GetCollectibles fills a queue from a single request, and ShowNextCollectiblePopUp shows the gift
 * at its head. The popup only peeks, so a gift stays queued until its button is pressed. The
 * button calls ReceiveCollectibleResponse, which removes the gift, applies its changes, saves,
 * starts the claim request and shows the next gift, until the queue is empty.
 */
using Engine;
using Game.Core;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>Fetches publisher gifts once, shows them one at a time and applies each when accepted.</summary>
public sealed class CollectibleOps
{
    private const string Tag = "OMBRELUX-CollectibleOps";
    private const float ClaimTimeout = 30;

    private readonly Queue<Collectible> _collectiblesQueue = new();

    public bool IsRequestDone { get; private set; }

    private static string CollectiblesUrl => ServiceSettings.Current.LiveOperationsHost + "/api/v2/collectibles";

    public void SkipRequest() => IsRequestDone = true;

    public IEnumerator<Wait> GetCollectibles()
    {
        var response = Post(CollectiblesUrl, StorageOps.TimeoutSeconds);
        yield return Wait.For(response);
        // Set on failure too, so that startup does not keep waiting for gifts. There is no yield
        // after this line, so the queue is filled before another coroutine can run.
        IsRequestDone = true;
        if (StorageOps.TryRead<List<Collectible>>(response, out var collectibles, out string error))
        {
            collectibles.ForEach(_collectiblesQueue.Enqueue);
        }
        else
        {
            OmbreluxLog.LogError(Tag, "Failed to get collectibles due to: " + error);
        }
    }

    public void ShowNextCollectiblePopUp()
    {
        if (_collectiblesQueue.TryPeek(out var collectible))
        {
            var dialogs = AppManager.Instance.Dialogs;
            dialogs.ShowMessage("A GIFT", collectible.message, collectible.button_name, () =>
            {
                // Close first: the next call may open the message of the following gift, which a
                // later Close could dismiss.
                dialogs.Close();
                ReceiveCollectibleResponse();
            });
        }
        else
        {
            OmbreluxLog.Log(Tag, "No more collectibles to show.");
        }
    }

    /// <summary>Applies the accepted gift. Saves before reporting the claim, so the gift cannot be lost.</summary>
    public void ReceiveCollectibleResponse()
    {
        if (!_collectiblesQueue.TryDequeue(out var collectible))
        {
            OmbreluxLog.LogError(Tag, "No collectible in queue but ReceiveCollectibleResponse was called.");
            return;
        }

        // The claim is reported only from inside this block, so a gift that was not applied is not
        // claimed.
        if (DataManager.Instance is { IsLoaded: true } data)
        {
            foreach (var change in collectible.payload)
            {
                // Apply logs a change that cannot be converted or found instead of throwing, so
                // the remaining changes still run and the gift is still claimed.
                SavedGamePatcher.Apply(data.Root, change);
            }

            data.Save();
            // The patcher writes directly into the saved data, so the currency manager has to be
            // told that balances may differ.
            CurrencyManager.Instance.RefreshBalances();
            Host.Current.Run(NotifyClaimed(collectible.id));
        }

        ShowNextCollectiblePopUp();
    }

    private static WebResponse Post(string address, float timeout) =>
        PublisherRequests.Send(HttpMethod.Post, address, JsonConvert.SerializeObject(new SessionRecord()), timeout);

    private static IEnumerator<Wait> NotifyClaimed(int id)
    {
        if (ServiceSettings.Current.LiveOperationsHost != "")
        {
            var response = Post($"{CollectiblesUrl}/{id}/claim", ClaimTimeout);
            yield return Wait.For(response);
            OmbreluxLog.Log(Tag, response.Failure ?? $"HTTP status {response.Status} {response.Text}");
        }
    }
}

/*
 * Looks a player up by social id, first in a dictionary and then through the service. Only answers
 * are stored, a null one included; after a refusal or an error the next call asks again.
 */
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>Fetches each of the other players' records once. Every callback is optional.</summary>
public sealed class SocialIdPlayerCache
{
    private readonly Dictionary<string, Player?> _players = [];

    /// <param name="onFailed">The service refused the request.</param>
    /// <param name="onError">The exchange failed.</param>
    public void GetPlayer(string socialId, Action<Player?>? onResponse, Action<string>? onFailed, Action<string>? onError)
    {
        if (_players.TryGetValue(socialId, out var cached))
        {
            onResponse?.Invoke(cached);
        }
        else if (SocialConst.GetPlayerWithSocialIDEp(socialId) is { } url)
        {
            SocialTransport.Post<Player>(url, new SocialBaseData(), Cache, Report, error => onFailed?.Invoke(error.Message), rule: SuccessRule.Any);
        }
        else
        {
            // An empty id, "." or ".." yields no URL, so it ends as an error without a request.
            Report($"'{socialId}' is not a social id.");
        }

        void Cache(Player? player)
        {
            // The indexer accepts an id that is already there, which happens when two calls for it
            // were under way together.
            _players[socialId] = player;
            onResponse?.Invoke(player);
        }

        void Report(string error)
        {
            OmbreluxLog.LogError("Social", error);
            onError?.Invoke(error);
        }
    }
}

/*
 * Turns the three callbacks of SocialIdPlayerCache into events, logging each outcome before
 * raising its event.
 */
using Game.Core;

namespace OmbreluxSocial;

/// <summary>Fetches the records of other players for screens that listen for them.</summary>
public sealed class OtherPlayers
{
    private readonly SocialIdPlayerCache _cache = new();

    public event Action<Player?>? OnPlayerGetSucceed;

    public event Action<string>? OnPlayerGetFailed;

    public event Action<string>? OnPlayerGetErrored;

    /// <summary>
    /// For a cached player the success event is raised before this method returns, so listeners
    /// must subscribe first. The player passed to them can be null.
    /// </summary>
    public void GetAnotherPlayer(string socialId) => _cache.GetPlayer(
        socialId,
        player => Notify($"Player get success: {player?.playerName}.", () => OnPlayerGetSucceed?.Invoke(player)),
        error => Notify($"Player get failed: {error}.", () => OnPlayerGetFailed?.Invoke(error)),
        error => Notify($"Player get error: {error}.", () => OnPlayerGetErrored?.Invoke(error)));

    private static void Notify(string message, Action raise)
    {
        VaskLogger.Log(message, LogCategoryType.Social);
        raise();
    }
}

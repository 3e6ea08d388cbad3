/*
 * Wraps the two player requests around SocialTransport.Post, which reports the outcome through the
 * callbacks.
 */
using Game.Data;

namespace OmbreluxSocial;

/// <summary>The requests for player records.</summary>
internal static class SocialOps
{
    /// <summary>
    /// Any accepts each status from 200 to 299 and passes on a record sent with 201; refusals go to
    /// onError too.
    /// </summary>
    public static void GetPlayer(Action<Player?> onResponse, Action<string> onError) => SocialTransport.Post(
        SocialConst.PlayerEp, new SocialBaseData(), onResponse, onError, timeout: RemoteConfig.GetInt("social_player_timeout", 5), rule: SuccessRule.Any);

    /// <summary>
    /// The wrapper is passed even when onFailed is null, so a status of 400 or more does not reach
    /// onError.
    /// </summary>
    public static void UpdatePlayer(Player player, Action<Player?> onResponse, Action<string> onError, Action<string>? onFailed) =>
        SocialTransport.Post(SocialConst.PlayerUp, new PlayerUpdateRequest(player), onResponse, onError, error => onFailed?.Invoke(error.Message));
}

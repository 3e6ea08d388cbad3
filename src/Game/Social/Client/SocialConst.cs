using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The service's URLs in the active environment. Without a configured host they are bare paths, which the local backend answers.</summary>
internal static class SocialConst
{
    public const string ApiPath = "/proxy/api/v1";

    public static string HealthCheckEp => Social.Instance.SocialConfig.ombreluxEnvironment == OmbreluxEnvironment.Production
        ? ServiceSettings.Current.SocialHost
        : ServiceSettings.Current.SocialDevelopmentHost;

    public static string PlayerEp => Api + "/player";

    public static string PlayerUp => PlayerEp + "/save";

    public static string LeaderboardEp => Api + "/leaderboard";

    public static string TournamentEp => Api + "/tournament";

    public static string HonorWallEp => Api + "/honorwall";

    public static string TeamsEp => ServiceSettings.Current.TeamsHost;

    private static string Api => HealthCheckEp + ApiPath;

    /// <returns>Null for an id that no escaping can keep inside its path segment.</returns>
    public static string? GetPlayerWithSocialIDEp(string socialId) =>
        socialId is "" or "." or ".." ? null : $"{PlayerEp}/{Uri.EscapeDataString(socialId)}/detail";
}

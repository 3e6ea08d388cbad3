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

    public static string Api => HealthCheckEp + ApiPath;
}

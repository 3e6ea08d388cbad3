using Game.Integration;

namespace OmbreluxSocial;

/// <summary>More URLs of the social service.</summary>
internal static class SocialConstExtras
{
    extension(SocialConst)
    {
        public static string LeaderboardEp => SocialConst.Api + "/leaderboard";

        public static string TournamentEp => SocialConst.Api + "/tournament";

        public static string HonorWallEp => SocialConst.Api + "/honorwall";

        public static string TeamsEp => ServiceSettings.Current.TeamsHost;

        /// <returns>Null for an id that no escaping can keep inside its path segment.</returns>
        public static string? GetPlayerWithSocialIDEp(string socialId) =>
            socialId is "" or "." or ".." ? null : $"{SocialConst.PlayerEp}/{Uri.EscapeDataString(socialId)}/detail";
    }
}

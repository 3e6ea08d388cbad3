/*
 * Answers the same paths as the social service with a status and a JSON text, so the client
 * handles both alike. Respond picks the action by path; reading and updating both end in Save,
 * which fills in a missing name, writes the record and returns it.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json;

namespace OmbreluxSocial;

/// <summary>Stands in for the social service when no host is configured. It keeps the one player record in the data folder.</summary>
internal static class LocalSocialBackend
{
    public const string FileName = "social_player.json";

    private const int MinNameLength = 3, MaxNameLength = 16;

    private static IStore Store => Host.Current.Options.Store;

    public static (int Status, string Text) Respond(string path, string? body) => path switch
    {
        "" => (200, "OK"),
        SocialConst.ApiPath + "/player" => Save(Load()),
        SocialConst.ApiPath + "/player/save" => Update(JsonConvert.DeserializeObject<Player>(body!)!),
        _ => Refuse(404, "Not available without a social host"),
    };

    private static (int, string) Refuse(int status, string message) => (status, JsonConvert.SerializeObject(new TournamentErrorResponse(status, message)));

    private static Player Load()
    {
        SocialTransport.TryRead(Store.Read(FileName) ?? "", out Player? player, out _);
        // A missing or unreadable file, or a record without an id, yields a new player with a
        // fresh id, which lasts once Save has written it.
        return player is { socialId.Length: > 0 } ? player : new() { socialId = Guid.NewGuid().ToString("N") };
    }

    private static (int, string) Update(Player update)
    {
        // An empty name asks for the default one.
        if (new StringInfo(update.playerName ?? "").LengthInTextElements is > 0 and < MinNameLength or > MaxNameLength)
        {
            return Refuse(400, $"A name has {MinNameLength} to {MaxNameLength} characters");
        }

        // The stored id wins, because an update request carries none.
        update.socialId = Load().socialId;
        return Save(update);
    }

    private static (int, string) Save(Player player)
    {
        // The default name follows from the id, so the same id gives the same name, numbered 1000
        // to 9999. An id of "ab" would give (97 + 98) * 7 = 1365 and so Player2365.
        player.playerName = string.IsNullOrEmpty(player.playerName) ? $"Player{1000 + player.socialId!.Sum(static letter => letter * 7) % 9000}" : player.playerName;
        string text = JsonConvert.SerializeObject(player);
        Store.Write(FileName, text);
        return (200, text);
    }
}

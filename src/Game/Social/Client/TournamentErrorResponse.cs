using Newtonsoft.Json;

namespace OmbreluxSocial;

/// <summary>The body that every part of the service sends with an HTTP error status.</summary>
public sealed record TournamentErrorResponse(long ErrorCode, string Message)
{
    internal static TournamentErrorResponse Parse(string body)
    {
        try
        {
            return JsonConvert.DeserializeObject<TournamentErrorResponse>(body) is { } error ? error with { Message = error.Message ?? "" } : new(0, "Error code is null");
        }
        catch (JsonException exception)
        {
            return new(-1, "Error parsing response, error: " + exception.Message);
        }
    }
}

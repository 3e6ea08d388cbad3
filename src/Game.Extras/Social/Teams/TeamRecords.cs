/*
 * Data exchanged with the teams service. The request types build on SessionRecord, and TeamsOps
 * sends them.
 */
using Game.Integration;

namespace OmbreluxSocial;

/// <summary>The orders in which teams can be listed.</summary>
public static class Filter
{
    public const string ByDate = "date", ByName = "name";
}

public sealed class Team
{
    public string? teamName;
    public string? teamId;
    public int activityStatus;
    public int memberCount;
    public int teamScore;
    public string? teamIcon;
}

public class CreateTeamRequest : SessionRecord
{
    public string? teamName;
    public int maxMemberCount;
    public string? teamIcon;
    public string userId;
    public string ownerId;
    public string? description;
    public bool isPrivate;
    public int requiredLevel;

    /// <summary>
    /// The base constructor has already run here, so user_id holds what it set. The sender becomes
    /// both user and owner, also in an UpdateTeamRequest, unless the caller overwrites the fields.
    /// </summary>
    public CreateTeamRequest() => userId = ownerId = user_id;
}

public sealed class UpdateTeamRequest : CreateTeamRequest
{
    public string? teamId;
}

internal sealed class TeamsResponse
{
    public List<Team> teams = [];
}

internal sealed class TeamsRequest(string order) : SessionRecord
{
    public string filter = order;
}

internal class TeamDetailRequest(string id) : SessionRecord
{
    public string teamId = id;
}

/// <summary>
/// Here userId is the member to be acted on, whereas in CreateTeamRequest it starts as the sender.
/// </summary>
internal sealed class RankingRequest(string memberId, string id) : TeamDetailRequest(id)
{
    public string userId = memberId;
}

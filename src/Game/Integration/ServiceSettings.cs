using Engine;

namespace Game;

/// <summary>Where the publisher's services are. An empty address means that the game gets on without them.</summary>
public sealed class ServiceSettings
{
    /// <summary>Like https://service.example, without a slash at its end.</summary>
    public string Host = "";

    /// <summary>The game's page in a store.</summary>
    public string StorePage = "";

    public static ServiceSettings Current => Tables.Get<ServiceSettings>("services");
}

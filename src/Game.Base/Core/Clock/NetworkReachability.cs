using System.Net.NetworkInformation;

namespace Game.Core;

/// <summary>Reports whether a network interface is up, which does not guarantee that a server is reachable.</summary>
public static class NetworkReachability
{
    /// <summary>Replaces the system check in tests.</summary>
    internal static Func<bool>? ReachabilityOverride { get; set; }

    public static bool IsReachable => ReachabilityOverride?.Invoke() ?? NetworkInterface.GetIsNetworkAvailable();
}

using System.Net.NetworkInformation;
using Engine;

namespace Game.Core;

/// <summary>Reports whether a network interface is up, which does not guarantee that a server is reachable.</summary>
public static class NetworkReachability
{
    private static readonly HostSlot<Func<bool>> _override = new();

    /// <summary>Replaces the system check in tests.</summary>
    internal static Func<bool>? ReachabilityOverride
    {
        get => _override.Value;
        set => _override.Value = value;
    }

    public static bool IsReachable => ReachabilityOverride?.Invoke() ?? NetworkInterface.GetIsNetworkAvailable();
}

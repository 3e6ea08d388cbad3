using System.Net.NetworkInformation;

namespace Game;

/// <summary>Whether the machine has any way into a network. It doesn't prove that a server answers.</summary>
public static class NetworkReachability
{
    /// <summary>Answers in place of the machine, for tests.</summary>
    internal static Func<bool>? Answer { get; set; }

    public static bool IsReachable => Answer?.Invoke() ?? NetworkInterface.GetIsNetworkAvailable();
}

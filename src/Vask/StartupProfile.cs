using System.Runtime;

namespace Vask;

/// <summary>
/// Has the runtime note which methods a start compiles, and compile them on another core during the next one.
/// The runtime ignores a profile that is missing, damaged or from another build.
/// </summary>
internal static class StartupProfile
{
    public static void Begin(string dataFolder)
    {
        ProfileOptimization.SetProfileRoot(dataFolder);
        ProfileOptimization.StartProfile("startup.profile");
    }
}

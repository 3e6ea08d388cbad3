using Engine;

namespace Vask;

/// <summary>Where the game's files are on the player's machine.</summary>
internal static class Installation
{
    public static string ContentFolder { get; } = new HostOptions().ContentFolder;

    public static string WindowIcon => Path.Combine(ContentFolder, "window_icon.png");

    public static string DefaultDataFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vask");

    /// <exception cref="UserFacingException">The program was copied without its content.</exception>
    public static void RequireContent()
    {
        if (!Directory.Exists(Path.Combine(ContentFolder, "tables")))
        {
            throw new UserFacingException($"The game's content is missing from {ContentFolder}: unpack or copy the whole game folder and start it from there.");
        }
    }
}

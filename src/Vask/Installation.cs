using Engine;

namespace Vask;

/// <summary>Where the game's files are on the player's machine.</summary>
internal static class Installation
{
    /// <summary>Beside the program; in a macOS app bundle, among its resources.</summary>
    public static string ContentFolder { get; } =
        Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../Resources/content")) is var resources && Directory.Exists(resources)
            ? resources
            : new HostOptions().ContentFolder;

    public static string WindowIcon => Path.Combine(ContentFolder, "window_icon.png");

    public static string DefaultDataFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vask");

    /// <exception cref="UserFacingException">The program was unpacked or copied without a part of its content.</exception>
    public static void RequireContent()
    {
        foreach (string name in (string[])["tables", "icons", "fonts", "models", "effects", "sounds", "Levels"])
        {
            string folder = Path.Combine(ContentFolder, name);
            if (!Directory.Exists(folder))
            {
                throw new UserFacingException($"The game's content is missing from {folder}: unpack or copy the whole game folder and start it from there.");
            }
        }
    }
}

/*
 * Locates the content folder beside the test binaries and the repository root above them.
 */
namespace Engine.Tests;

/// <summary>The game's own content folder.</summary>
internal static class TestContent
{
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>
    /// Runs in the static initializer, so a failed search surfaces as a TypeInitializationException
    /// around the DirectoryNotFoundException.
    /// </summary>
    public static string RepositoryRoot { get; } = Find();

    private static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Vask.slnx")))
        {
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests must run inside the repository.");
        }

        return folder.FullName;
    }
}

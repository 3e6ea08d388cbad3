namespace Game.Data;

public static class ApplicationVersion
{
    public static Version Current { get; } = typeof(ApplicationVersion).Assembly.GetName().Version is { } version
        ? new(version.Major, version.Minor, version.Build)
        : new(1, 0, 0);

    public static string Text { get; } = Current.ToString();
}

using Engine;
using Game.App;
using Game.Core;

namespace Game.Tools;

/// <summary>Loads all content and reports every error in it.</summary>
public static class ContentCheck
{
    /// <returns>One message per error, naming the file and the field.</returns>
    public static IEnumerable<string> Run()
    {
        ConfigurationManager.RegisterSettings(); // some tables compute values from remote settings
        var errors = new List<string>();
        LoadAssets<Model>(errors);
        LoadAssets<Effect>(errors);
        LoadAssets<Sound>(errors);
        LoadAssets<Font>(errors);
        Try(static () => _ = Sprite.White, errors); // loads the icon atlas

        foreach (var load in TableScanner.FindLoaders(ReflectionUtils.GameTypes))
        {
            Try(load, errors);
        }

        foreach (var rules in Discovery.CreateAll<IContentRules>())
        {
            Try(() => errors.AddRange(rules.Check()), errors);
        }

        // A table that references a broken one repeats its error.
        var causes = errors.Distinct().ToList();
        errors.RemoveAll(error => causes.Exists(cause => cause != error && error.Contains(cause, StringComparison.Ordinal)));

        // A broken table hides the tables that it references, which would all be reported as unused.
        return errors.Count > 0 ? [.. errors.Distinct()] : FindUnusedTables();
    }

    private static List<string> FindUnusedTables() =>
    [
        .. Tables.NamesIn("").Where(static name => !Tables.IsLoaded(name)).Select(static name =>
            $"tables/{name}.json: no class reads this table. If its name is computed at run time, load it in an {nameof(IContentRules)} class."),
    ];

    private static void LoadAssets<T>(List<string> errors)
        where T : class
    {
        foreach (string name in Assets.NamesOf<T>())
        {
            Try(() => Assets.Get<T>(name), errors);
        }
    }

    private static void Try(Action check, List<string> errors)
    {
        try
        {
            check();
        }
        catch (Exception exception)
        {
            errors.Add(exception.Message);
        }
    }
}

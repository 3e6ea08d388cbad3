using Game.Core;

namespace Game.Debugging;

/// <summary>Creates one instance of every category class.</summary>
public sealed class VaskConsoleOptionsController(DebugConsole console)
{
    /// <summary>The order among categories of equal priority. Categories that are not named here come last.</summary>
    private static readonly string[] _order =
    [
        "*Level", "*Currency", "*Energy", "*Data", "App", "Dungeon", "Battle", "Cards", "Ads", "Offers", "HeroV2", "Stats", "Champions",
        "Pets", "Pets Shop", "Tower", "Timeline Pass", "Notification", "Logging", "Talents", "Mine", "Player Profile", "Other",
    ];

    private bool _isInit;

    public void CreateVaskConsoleOptions()
    {
        if (_isInit)
        {
            return;
        }

        var categories = ReflectionUtils.FindSubClassesOf<VaskOptions>()
            .Where(static type => !type.IsAbstract)
            .Select(static type => (VaskOptions)Activator.CreateInstance(type)!)
            .OrderBy(static category => (uint)Array.IndexOf(_order, category.CategoryFullName));
        foreach (var category in categories)
        {
            category.Setup(console);
        }

        _isInit = true;
    }
}

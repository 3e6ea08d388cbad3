namespace Game.Debugging;

/// <summary>The options that the debug panel currently offers.</summary>
public sealed class DebugConsole
{
    private readonly List<OptionDefinition> _options = [];

    public event Action? OptionsChanged;

    /// <summary>By the priority of each category's first option, its toggle; highest first, then in the order they were added.</summary>
    public IEnumerable<string> Categories =>
        _options.DistinctBy(static option => option.Category).OrderByDescending(static option => option.SortPriority).Select(static option => option.Category);

    public IEnumerable<OptionDefinition> GetOptions(string category) =>
        _options.Where(option => option.Category == category).OrderBy(static option => option.SortPriority);

    public void AddOptions(params IEnumerable<OptionDefinition> options)
    {
        _options.AddRange([.. options.Except(_options)]);
        OptionsChanged?.Invoke();
    }

    public void RemoveOptions(IEnumerable<OptionDefinition> options)
    {
        _options.RemoveAll(options.Contains);
        OptionsChanged?.Invoke();
    }
}

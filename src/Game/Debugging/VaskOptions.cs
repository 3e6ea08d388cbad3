using System.ComponentModel;
using System.Reflection;
using Game.Core;
using Game.Data;
using Game.Screens;

namespace Game.Debugging;

/// <summary>
/// A category of the debug console. Subclasses are found by reflection and created before the saved game is loaded. Their public
/// methods become buttons and their public properties editable values; <see cref="CategoryAttribute"/> lists one elsewhere.
/// </summary>
public abstract class VaskOptions(string categoryName, OptionPriority priority = OptionPriority.DefaultSortPriority, int priorityOffset = 0)
{
    private const BindingFlags OwnPublicMembers = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    private readonly List<OptionDefinition> _optionDefinitions = [];
    private DebugConsole? _console;
    private bool _isActive;

    public string CategoryFullName => IsMainFeature ? "*" + categoryName : categoryName;

    private bool IsMainFeature => priority == OptionPriority.MainFeatureSortPriority;

    private int SortPriority => (int)priority + priorityOffset;

    public void Setup(DebugConsole console)
    {
        _console = console;
        console.AddOptions(CreateMainToggleOptionDefinition());
        CreateOptionDefinitions();
        ToggleVisibility(IsMainFeature);
    }

    /// <param name="status">True to unfold the category.</param>
    public void ToggleVisibility(bool status)
    {
        _isActive = status;
        if (status)
        {
            _console!.AddOptions(_optionDefinitions);
        }
        else
        {
            _console!.RemoveOptions(_optionDefinitions);
        }
    }

    protected static bool IsInFlow(SceneFlowState flow) => SceneFlowManager.Instance.CurrentSceneFlow == flow;

    protected static void AddCurrency(CurrencyType currency, float amount, CurrencyActionSource source = CurrencyActionSource.DebugMenu) =>
        currency.Credit(amount, GameMode.Unknown, source);

    protected static void ResetCurrencies(params CurrencyType[] currencies) => Array.ForEach(
        currencies, static currency => CurrencyManager.Instance.SetCurrency(new CurrencyOperationData(currency, 0, GameMode.Unknown, CurrencyActionSource.DebugMenu)));

    private OptionDefinition CreateMainToggleOptionDefinition() =>
        new(CategoryFullName, CategoryFullName, SortPriority) { Getter = () => _isActive, Setter = value => ToggleVisibility((bool)value) };

    private void CreateOptionDefinitions()
    {
        _optionDefinitions.AddRange(CreateMethodOptions(GetType().GetMethods(OwnPublicMembers)));
        _optionDefinitions.AddRange(CreatePropertyOptions(GetType().GetProperties(OwnPublicMembers)));
    }

    /// <summary>Property accessors get no button, but count for the positions of the other methods.</summary>
    private IEnumerable<OptionDefinition> CreateMethodOptions(MethodInfo[] methods) =>
        from entry in methods.Index()
        where !entry.Item.IsSpecialName
        select new OptionDefinition(entry.Item.Name, CategoryOf(entry.Item), SortPriority + entry.Index) { Invoke = () => entry.Item.Invoke(this, null) };

    private IEnumerable<OptionDefinition> CreatePropertyOptions(PropertyInfo[] properties) =>
        properties.Select((property, index) => new OptionDefinition(property.Name, CategoryOf(property), SortPriority + index)
        {
            Getter = () => property.GetValue(this),
            Setter = property.SetMethod is { IsPublic: true } ? value => property.SetValue(this, value) : null,
            Range = property.GetCustomAttribute<NumberRangeAttribute>(),
        });

    private string CategoryOf(MemberInfo member) => member.GetCustomAttribute<CategoryAttribute>()?.Category ?? CategoryFullName;
}

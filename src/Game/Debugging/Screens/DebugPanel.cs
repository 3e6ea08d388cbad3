using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>Categories on the left, the selected category's options on the right, and the latest log messages below.</summary>
public sealed class DebugPanel : Element
{
    public const float RowHeight = 64;

    private const float Margin = 20, HeaderHeight = 140, CategoryWidth = 290, LogHeight = 400;

    private readonly DebugConsole _console;
    private readonly ScrollView _categories = CreateList();
    private readonly ScrollView _options = CreateList();
    private readonly DebugLogView _log = new() { Anchor = Anchor.FillBottom, Position = new(0, Margin), Size = new(-2 * Margin, LogHeight) };
    private string _selected;
    private bool _isStale = true;

    public DebugPanel(DebugConsole console)
    {
        _console = console;
        _selected = console.Categories.First();
        Anchor = Anchor.Fill;
        console.OptionsChanged += () => _isStale = true;
        const float ListBottom = LogHeight + 2 * Margin;
        Children =
        [
            new Image { Anchor = Anchor.Fill, Color = Kit.Outline },
            new Kit.Title("DEBUG CONSOLE", 60).CenterAt(Screen.Width / 2, 76, 700, 90),
            new Kit.IconButton("close") { OnClick = () => Active = false }.CenterAt(Screen.Width - 76, 72, 96, 96),
            Framed(_categories).Inset(Margin, HeaderHeight, Screen.Width - Margin - CategoryWidth, ListBottom),
            Framed(_options).Inset(CategoryWidth + 1.5f * Margin, HeaderHeight, Margin, ListBottom),
            _log,
        ];
    }

    public void Select(string category)
    {
        _selected = category;
        _isStale = true;
        _options.FocusOnTop();
    }

    protected override void OnEnabled() => _isStale = true;

    /// <summary>Rebuilds outside the click handlers, which would otherwise destroy their own button.</summary>
    protected override void Update()
    {
        if (_isStale)
        {
            _isStale = false;
            Fill(_categories, _console.Categories.Select(CreateCategoryButton));
            Fill(_options, _console.GetOptions(_selected).Select(option => new OptionRow(option, Execute)));
        }
    }

    private static ScrollView CreateList() => new() { Content = { Layout = new Column { Spacing = 8 } } };

    private static Kit.Panel Framed(ScrollView list) => new("inset_dark") { Children = [list.Inset(12, 14, 12, 14)] };

    private static void Fill(ScrollView list, IEnumerable<Element> rows)
    {
        list.Content.KillAllChildrenImmediate();
        foreach (var row in rows)
        {
            row.Size = new(0, RowHeight);
            row.FlexibleSize = Vector2.UnitX;
            list.Content.Add(row);
        }
    }

    private Kit.Button CreateCategoryButton(string category) =>
        new(category == _selected ? UIColor.Orange : UIColor.Blue, category, 32) { OnClick = () => Select(category) };

    /// <summary>An option that is used at the wrong moment must not take the game down.</summary>
    private void Execute(Action change)
    {
        try
        {
            change();
        }
        catch (Exception exception)
        {
            VaskLogger.Log($"The option failed: {exception.GetBaseException().Message}", LogCategoryType.Default);
        }

        foreach (var row in _options.Content.Children.OfType<OptionRow>())
        {
            row.Refresh();
        }
    }
}

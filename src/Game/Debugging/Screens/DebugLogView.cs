using System.Text.RegularExpressions;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>The latest messages of the category logger, newest first. Only those logged while the view is shown are kept.</summary>
public sealed partial class DebugLogView : Kit.Panel
{
    private const int MaxMessages = 60;

    /// <summary>A command can log dozens of long messages, whose layout would stall a single frame.</summary>
    private const int MessagesPerFrame = 2;

    private readonly Queue<string> _pending = [];
    private readonly Element _lines;
    private Label? _hint;

    public DebugLogView()
        : base("inset_dark")
    {
        _lines = Add(new ScrollView { Content = { Layout = new Column() } }.Inset(22, 18, 22, 18)).Content;
        _hint = AddLine();
        _hint.Text = "Log messages appear here.";
    }

    protected override void Update()
    {
        for (int i = 0; i < MessagesPerFrame && _pending.TryDequeue(out string? message); i++)
        {
            var line = _hint ?? (_lines.Children.Count < MaxMessages ? AddLine() : (Label)_lines.Children[^1]);
            line.Text = message;
            line.SiblingIndex = 0;
            _hint = null;
        }
    }

    protected override void OnEnabled() => VaskLogger.MessageLogged += AddMessage;

    protected override void OnDisabled() => VaskLogger.MessageLogged -= AddMessage;

    /// <summary>The log's colours are meant for a light background.</summary>
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTags();

    private Label AddLine() => _lines.Add(new Label { FontSize = 24, TextStyle = TextStyle.Plain, Align = Anchor.TopLeft, WordWrap = true, FlexibleSize = new(1, 0) });

    private void AddMessage(string message, LogCategoryType category)
    {
        _pending.Enqueue($"{$"[{category}]".Color(Kit.Gold)} {ColorTags().Replace(message, "").TrimEnd()}");
        if (_pending.Count > MaxMessages)
        {
            _pending.Dequeue();
        }
    }
}

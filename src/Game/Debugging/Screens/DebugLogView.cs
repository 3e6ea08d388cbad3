using System.Text.RegularExpressions;
using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>The latest messages of the category logger, newest first. Only those logged while the view is shown are kept.</summary>
public sealed partial class DebugLogView : Kit.Panel
{
    private const int MaxMessages = 60;

    private readonly List<string> _messages = [];
    private readonly Label _text = new() { FontSize = 24, TextStyle = TextStyle.Plain, Align = Anchor.TopLeft, WordWrap = true, FlexibleSize = new(1, 0), Text = "Log messages appear here." };

    public DebugLogView()
        : base("inset_dark")
    {
        var view = Add(new ScrollView { Content = { Layout = new Column() } }.Inset(22, 18, 22, 18));
        view.Content.Add(_text);
    }

    protected override void OnEnabled() => VaskLogger.MessageLogged += AddMessage;

    protected override void OnDisabled() => VaskLogger.MessageLogged -= AddMessage;

    /// <summary>The log's colours are meant for a light background.</summary>
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTags();

    private void AddMessage(string message, LogCategoryType category)
    {
        _messages.Insert(0, $"{$"[{category}]".Color(Kit.Gold)} {ColorTags().Replace(message, "").TrimEnd()}");
        if (_messages.Count > MaxMessages)
        {
            _messages.RemoveAt(MaxMessages);
        }

        _text.Text = string.Join('\n', _messages);
    }
}

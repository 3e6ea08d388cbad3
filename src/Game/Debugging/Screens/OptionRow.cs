using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Debugging.Screens;

/// <summary>The button or value editor of one option.</summary>
public sealed class OptionRow : Element
{
    private const float FontSize = 30;
    private const float EditorWidth = 380;
    private const float StepWidth = 72;
    private const float Height = DebugPanel.RowHeight;

    private readonly OptionDefinition _option;
    private readonly Action<Action> _execute;
    private Action? _refresh;

    /// <param name="execute">Runs a change that the user asked for.</param>
    public OptionRow(OptionDefinition option, Action<Action> execute)
    {
        _option = option;
        _execute = execute;
        Name = option.Name;
        if (option.Invoke is { } invoke)
        {
            Add(new Kit.Button(UIColor.Green, option.Name, FontSize) { Anchor = Anchor.Fill, OnClick = () => execute(invoke) });
            return;
        }

        Add(new Kit.Text(option.Name, FontSize) { Align = Anchor.Left }.Inset(14, 0, EditorWidth + 8, 0));
        var editor = Add(new Element { Anchor = Anchor.Right, Size = new(EditorWidth, Height), Interactable = option.Setter != null });
        AddEditor(editor, option.Getter!());
        Refresh();
    }

    public void Refresh() => _refresh?.Invoke();

    private void AddEditor(Element editor, object? value)
    {
        if (value is bool)
        {
            var toggle = editor.Add(new Kit.Toggle { Anchor = Anchor.Right, ValueChanged = isOn => _execute(() => _option.Setter!(isOn)) });
            _refresh = () => toggle.SetIsOn((bool)_option.Getter!()!);
            return;
        }

        bool isEnum = value is Enum;
        var field = new TextField
        {
            Anchor = Anchor.Fill,
            Size = new(-20, 0),
            Interactable = !isEnum,
            Label = { AutoSize = new(16, FontSize), TextStyle = TextStyle.Plain, Color = Kit.Navy },
        };
        field.Submitted += _ => Input.ClearSelection();
        field.Deselected += () => CommitText(field.Text);
        _refresh = () => field.Text = _option.ValueText;
        editor.Add(new Kit.Panel("inset") { Children = [field] }.Inset(StepWidth + 4, 2, StepWidth + 4, 2));
        if (value is not (string or null))
        {
            editor.Add(CreateStepButton(isEnum ? "<" : "-", -1, Anchor.Left));
            editor.Add(CreateStepButton(isEnum ? ">" : "+", 1, Anchor.Right));
        }
    }

    private void CommitText(string text)
    {
        if (text != _option.ValueText)
        {
            _execute(() => _option.SetText(text));
        }
    }

    private Kit.Button CreateStepButton(string text, int direction, Anchor anchor) =>
        new(UIColor.Blue, text, 40) { Anchor = anchor, Size = new(StepWidth, Height), OnClick = () => _execute(() => _option.Step(direction)) };
}

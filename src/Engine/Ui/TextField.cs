using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A single-line text input. The text is drawn on top of the other children.</summary>
public class TextField : Element
{
    private const float BlinkSeconds = 0.5f;

    private readonly Image caret = new() { Pin = Pin.Left, Size = new(4, 50), Touches = Touches.None, Visible = false };
    private string text = "";
    private int caretIndex;
    private double selectedAt;

    public TextField()
    {
        Touches = Touches.Catch;
        Components = [new CaretUpdater(this)];
    }

    /// <summary>Displays the text; set the font, size and colour here.</summary>
    public Label Label { get; } = new() { Pin = Pin.Fill, Tags = false, Touches = Touches.None };

    public string Text
    {
        get => text;
        set => SetText(value, value.Length);
    }

    /// <summary>In grapheme clusters: a letter with a combining accent counts as one.</summary>
    public int MaxLength { get; set; } = 40;

    public Action<string>? Changed { get; set; }

    /// <summary>Raised when the player presses Enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>True while the field has keyboard focus.</summary>
    public bool IsSelected { get; private set; }

    internal override bool TakesPresses => true;

    internal override bool TakesSelection => true;

    protected override void OnCreated()
    {
        Add(Label);
        Add(caret);
    }

    internal override void HearPress(Touch touch)
    {
        caretIndex = CaretIndexAt(ToLocal(new(touch.Position, 0)).X);
        selectedAt = Time.Real;
        base.HearPress(touch);
    }

    internal override void HearSelect()
    {
        (IsSelected, selectedAt) = (true, Time.Real);
        base.HearSelect();
    }

    internal override void HearDeselect()
    {
        IsSelected = false;
        base.HearDeselect();
    }

    internal override void HearText(string typed)
    {
        foreach (var letter in PrintableGraphemes(typed))
        {
            // Measure the resulting text: a combining accent doesn't add to the length.
            string next = text.Insert(caretIndex, letter);
            if (new StringInfo(next).LengthInTextElements <= MaxLength)
            {
                SetText(next, caretIndex + letter.Length);
            }
        }
    }

    internal override void HearKey(Key key)
    {
        selectedAt = Time.Real;
        switch (key)
        {
            case Key.Backspace when caretIndex > 0:
                int before = PreviousBoundary(caretIndex);
                SetText(text.Remove(before, caretIndex - before), before);
                break;
            case Key.Delete when caretIndex < text.Length:
                SetText(text.Remove(caretIndex, NextBoundary(caretIndex) - caretIndex), caretIndex);
                break;
            case Key.Left:
                caretIndex = PreviousBoundary(caretIndex);
                break;
            case Key.Right:
                caretIndex = NextBoundary(caretIndex);
                break;
            case Key.Home:
                caretIndex = 0;
                break;
            case Key.End:
                caretIndex = text.Length;
                break;
            case Key.V when Host!.Screen.Touching.IsKeyDown(Key.Control):
                HearText(Desktop.Clipboard);
                break;
            case Key.Enter:
                Submitted?.Invoke(text);
                break;
        }
    }

    /// <summary>Splits typed or pasted text into grapheme clusters, dropping control characters.</summary>
    private static IEnumerable<string> PrintableGraphemes(string typed)
    {
        var letters = StringInfo.GetTextElementEnumerator(typed);
        while (letters.MoveNext())
        {
            string letter = letters.GetTextElement();
            if (!letter.Any(char.IsControl))
            {
                yield return letter;
            }
        }
    }

    private void SetText(string next, int nextCaretIndex)
    {
        caretIndex = nextCaretIndex;
        if (text != next)
        {
            Label.Text = text = next;
            Changed?.Invoke(next);
        }
    }

    private int NextBoundary(int from) => Math.Min(text.Length, from + StringInfo.GetNextTextElementLength(text, from));

    private int PreviousBoundary(int from)
    {
        int before = 0;
        for (int next = 0; next < from; next = NextBoundary(next))
        {
            before = next;
        }

        return before;
    }

    /// <summary>The caret index nearest to a local x coordinate.</summary>
    private int CaretIndexAt(float x)
    {
        var letters = Label.Letters;
        int nearest = 0;
        while (nearest < text.Length && nearest < letters.Length && x > letters[nearest].Left + letters[nearest].Width / 2)
        {
            nearest = NextBoundary(nearest);
        }

        return nearest;
    }

    private void UpdateCaret()
    {
        caret.Visible = IsSelected && (Time.Real - selectedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (!caret.Visible)
        {
            return;
        }

        var letters = Label.Letters;
        var area = Label.Rectangle;
        float x = letters.Length == 0 ? area.X + area.Width * Label.Align.Pivot.X
            : caretIndex > 0 ? letters[Math.Min(caretIndex, letters.Length) - 1] is var last ? last.Left + last.Width : 0
            : letters[0].Left;
        (caret.Color, caret.Size) = (Label.Color, new(4, Label.FontSize * 1.2f));
        caret.Position = new(x - area.X, 0);
    }

    private sealed class CaretUpdater(TextField field) : Component
    {
        protected override void LateUpdate() => field.UpdateCaret();
    }
}

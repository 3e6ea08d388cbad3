using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A line that the player types. Its text lies over its other children.</summary>
public class TextField : Element
{
    private const float BlinkSeconds = 0.5f;

    private readonly Image caret = new() { Pin = Pin.Left, Size = new(4, 50), Touches = Touches.None, Visible = false };
    private string text = "";
    private int place;
    private double selectedAt;

    public TextField()
    {
        Touches = Touches.Catch;
        Components = [new Blink(this)];
    }

    /// <summary>Shows the text; its font, size and colour are set here.</summary>
    public Label Label { get; } = new() { Pin = Pin.Fill, Tags = false, Touches = Touches.None };

    public string Text
    {
        get => text;
        set => Put(value, value.Length);
    }

    /// <summary>In letters as people count them: one with an accent is one.</summary>
    public int MaxLength { get; set; } = 40;

    public Action<string>? Changed { get; set; }

    /// <summary>The player pressed the enter key.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>It takes what is typed.</summary>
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
        place = PlaceAt(ToLocal(new(touch.Position, 0)).X);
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
        foreach (var letter in StringInfoOf(typed))
        {
            // Tried as a whole: an accent that joins the letter before it needs no more room.
            string next = text.Insert(place, letter);
            if (new StringInfo(next).LengthInTextElements <= MaxLength)
            {
                Put(next, place + letter.Length);
            }
        }
    }

    internal override void HearKey(Key key)
    {
        selectedAt = Time.Real;
        switch (key)
        {
            case Key.Backspace when place > 0:
                int before = Before(place);
                Put(text.Remove(before, place - before), before);
                break;
            case Key.Delete when place < text.Length:
                Put(text.Remove(place, After(place) - place), place);
                break;
            case Key.Left:
                place = Before(place);
                break;
            case Key.Right:
                place = After(place);
                break;
            case Key.Home:
                place = 0;
                break;
            case Key.End:
                place = text.Length;
                break;
            case Key.V when Host!.Screen.Touching.IsKeyDown(Key.Control):
                HearText(Desktop.Clipboard);
                break;
            case Key.Enter:
                Submitted?.Invoke(text);
                break;
        }
    }

    /// <summary>The letters of a typed or pasted text, without line ends and other signs that nobody sees.</summary>
    private static IEnumerable<string> StringInfoOf(string typed)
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

    private void Put(string next, int nextPlace)
    {
        place = nextPlace;
        if (text != next)
        {
            Label.Text = text = next;
            Changed?.Invoke(next);
        }
    }

    private int After(int from) => Math.Min(text.Length, from + StringInfo.GetNextTextElementLength(text, from));

    private int Before(int from)
    {
        int before = 0;
        for (int next = 0; next < from; next = After(next))
        {
            before = next;
        }

        return before;
    }

    /// <summary>The gap between letters that is nearest to a touch.</summary>
    private int PlaceAt(float across)
    {
        var letters = Label.Letters;
        int nearest = 0;
        while (nearest < text.Length && nearest < letters.Length && across > letters[nearest].Left + letters[nearest].Width / 2)
        {
            nearest = After(nearest);
        }

        return nearest;
    }

    private void ShowCaret()
    {
        caret.Visible = IsSelected && (Time.Real - selectedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (!caret.Visible)
        {
            return;
        }

        var letters = Label.Letters;
        var area = Label.Rectangle;
        float across = letters.Length == 0 ? area.X + area.Width * Label.Align.Pivot.X
            : place > 0 ? letters[Math.Min(place, letters.Length) - 1] is var last ? last.Left + last.Width : 0
            : letters[0].Left;
        (caret.Color, caret.Size) = (Label.Color, new(4, Label.FontSize * 1.2f));
        caret.Position = new(across - area.X, 0);
    }

    private sealed class Blink(TextField field) : Component
    {
        protected override void LateUpdate() => field.ShowCaret();
    }
}

/*
 * Edits a string at a caret and mirrors it in a Label. Typed and pasted text goes through
 * HandleText, keys through HandleKey, and both change the text by way of SetText, which keeps the
 * string, label, caret and selection in step. Caret positions are string indices, moved by whole
 * grapheme clusters. CaretUpdater places the caret image in each late update from the label's
 * measured letters.
 */
using System.Globalization;

namespace Engine;

/// <summary>A single-line text input. The text is drawn on top of the other children.</summary>
public class TextField : Element
{
    private const float BlinkSeconds = 0.5f, HighlightAlpha = 0.35f;

    /// <summary>Also highlights the selected text.</summary>
    private readonly Image _caret = new() { Anchor = Anchor.Left, Size = new(4, 50), HitTest = HitTestMode.None, Visible = false };
    private string _text = "";
    /// <summary>
    /// An index into the string's chars, from 0 to its length, not a count of clusters.
    /// </summary>
    private int _caretIndex;
    private bool _isAllSelected;
    /// <summary>
    /// Blinking is timed from here. Presses and keys reset it, so the caret shows at once after
    /// them.
    /// </summary>
    private double _selectedAt;

    public TextField()
    {
        HitTest = HitTestMode.Block;
        Components = [new CaretUpdater(this)];
    }

    /// <summary>Displays the text; set the font, size and colour here.</summary>
    public Label Label { get; } = new() { Anchor = Anchor.Fill, RichText = false, HitTest = HitTestMode.None };

    public string Text
    {
        get => _text;
        // MaxLength isn't applied to text set by code. The caret goes to the end.
        set => SetText(value, value.Length);
    }

    /// <summary>In grapheme clusters: a letter with a combining accent counts as one.</summary>
    public int MaxLength { get; set; } = 40;

    /// <summary>Raised when the player presses Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>True while the field has keyboard focus.</summary>
    public bool IsSelected { get; private set; }

    /// <summary>The next letter typed replaces the whole text.</summary>
    public void SelectAll() => _isAllSelected = _text.Length > 0;

    internal override bool HandlesPress => true;

    internal override bool IsSelectable => true;

    protected override void OnCreated()
    {
        Add(Label);
        Add(_caret);
    }

    internal override void HandlePress(Touch touch)
    {
        _caretIndex = CaretIndexAt(ToLocal(new(touch.Position, 0)).X);
        _selectedAt = Time.Real;
        _isAllSelected = false;
        base.HandlePress(touch);
    }

    internal override void HandleSelect()
    {
        IsSelected = true;
        _selectedAt = Time.Real;
        base.HandleSelect();
    }

    internal override void HandleDeselect()
    {
        // The selection has to go too, because UpdateCaret shows the highlight even without focus.
        IsSelected = _isAllSelected = false;
        base.HandleDeselect();
    }

    internal override void HandleText(string typed)
    {
        foreach (var letter in PrintableGraphemes(typed))
        {
            // Does something for the first letter only, as it also ends the selection.
            DeleteSelection();

            // Measure the resulting text: a combining accent doesn't add to the length.
            string next = _text.Insert(_caretIndex, letter);
            // With 40 letters and a limit of 40, another letter is refused, but an accent that
            // joins the letter before it is accepted.
            if (new StringInfo(next).LengthInTextElements <= MaxLength)
            {
                SetText(next, _caretIndex + letter.Length);
            }
        }
    }

    internal override void HandleKey(Key key)
    {
        _selectedAt = Time.Real;
        bool isControlDown = Host!.Ui.Dispatcher.IsKeyDown(Key.Control);
        switch (key)
        {
            case Key.A when isControlDown:
                SelectAll();
                break;
            // Must come before the plain deletions, which would remove a single cluster.
            case Key.Backspace or Key.Delete when _isAllSelected:
                DeleteSelection();
                break;
            case Key.Backspace when _caretIndex > 0:
                int before = PreviousBoundary(_caretIndex);
                // Removes a whole cluster: an e followed by a combining accent is two chars, and
                // both go.
                SetText(_text.Remove(before, _caretIndex - before), before);
                break;
            case Key.Delete when _caretIndex < _text.Length:
                SetText(_text.Remove(_caretIndex, NextBoundary(_caretIndex) - _caretIndex), _caretIndex);
                break;
            case Key.Left:
                MoveCaret(PreviousBoundary(_caretIndex));
                break;
            case Key.Right:
                MoveCaret(NextBoundary(_caretIndex));
                break;
            case Key.Home:
                MoveCaret(0);
                break;
            case Key.End:
                MoveCaret(_text.Length);
                break;
            case Key.V when isControlDown:
                // Pasting follows the same path as typing, so control characters are dropped and
                // the length limit holds.
                HandleText(Desktop.Clipboard);
                break;
            case Key.Enter:
                Submitted?.Invoke(_text);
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

    private void DeleteSelection()
    {
        if (_isAllSelected)
        {
            SetText("", 0);
        }
    }

    private void MoveCaret(int index)
    {
        _caretIndex = index;
        _isAllSelected = false;
    }

    private void SetText(string next, int nextCaretIndex)
    {
        // Happens even if the text stays the same, so setting an equal text still moves the caret
        // and ends the selection.
        MoveCaret(nextCaretIndex);
        if (_text != next)
        {
            Label.Text = _text = next;
        }
    }

    /// <summary>
    /// At the end of the text the next length is 0, so the index stays put.
    /// </summary>
    private int NextBoundary(int from) => Math.Min(_text.Length, from + StringInfo.GetNextTextElementLength(_text, from));

    private int PreviousBoundary(int from)
    {
        int before = 0;
        // Clusters are found by reading forwards, so this rescans from the start and keeps the
        // last boundary before the index. In "ab", 2 leads to 1, and 0 stays 0.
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
        // A press beyond a letter's middle puts the caret after it. For a letter at 100 that is 40
        // wide, 121 moves past it and 120 doesn't. The letters are looked up by char index, so
        // both lengths are checked.
        while (nearest < _text.Length && nearest < letters.Length && x > letters[nearest].Left + letters[nearest].Width / 2)
        {
            nearest = NextBoundary(nearest);
        }

        return nearest;
    }

    private void UpdateCaret()
    {
        // A full blink lasts one second, visible in the first half: shown at 0.2, hidden at 0.7. A
        // selection doesn't blink.
        _caret.Visible = _isAllSelected || IsSelected && (Time.Real - _selectedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (!_caret.Visible)
        {
            return;
        }

        var letters = Label.Letters;
        var area = Label.Rectangle;
        // Empty text puts the caret where the alignment would start it. Otherwise it stands at the
        // right edge of the letter before it, or at the left of the first. The index is limited
        // because the label may hold fewer letters than the text.
        float x = letters.Length == 0 ? area.X + area.Width * Label.Align.Pivot.X
            : _caretIndex > 0 ? letters[Math.Min(_caretIndex, letters.Length) - 1] is var last ? last.Left + last.Width : 0
            : letters[0].Left;
        float left = _isAllSelected && letters.Length > 0 ? letters[0].Left : x;
        _caret.Color = Label.Color;
        // Without a selection x equals left, which leaves the plain caret width of 4.
        _caret.Size = new(4 + x - left, Label.FontSize * 1.2f);
        _caret.Alpha = _isAllSelected ? HighlightAlpha : 1;
        _caret.Position = new(left - area.X, 0);
    }

    private sealed class CaretUpdater(TextField field) : Component
    {
        protected override void LateUpdate() => field.UpdateCaret();
    }
}

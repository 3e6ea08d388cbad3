/*
 * Turns label text into a flat list of tokens, one per character or icon, each with a copy of the
 * style in force at that point. Parse offers each '<' to ReadTag, which hands the tag to Open or
 * Close; a tag that isn't recognised falls through as ordinary characters. Open changes _style and
 * saves the earlier one in _openTags, from which Close restores a single property. These fields
 * belong to the parse in progress and are reset at its start, so one parser can serve many texts
 * in turn but not two at once.
 */
using System.Globalization;

namespace Engine;

/// <summary>Parses rich text into styled character and icon tokens.</summary>
internal sealed class RichTextParser(Atlas atlas)
{
    private const int MaxTagLength = 128;

    private readonly StructList<(Tag Tag, TokenStyle Before)> _openTags = new();
    private TokenStyle _style;
    /// <summary>
    /// Set by a space tag and used up by the next token. Of two space tags in a row, the later one
    /// counts.
    /// </summary>
    private TextLength _gap;

    private enum Tag
    {
        None,
        Bold,
        Italic,
        Strikethrough,
        Superscript,
        Size,
        Color,
        Cell,
        Align,
        Space,
        Icon,
    }

    public void Parse(ReadOnlySpan<char> text, bool hasTags, bool allCaps, StructList<TextToken> tokens)
    {
        tokens.Clear();
        _openTags.Clear();
        _style = TokenStyle.Normal;
        _gap = default;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && ReadTag(text[i..], tokens) is > 0 and var length)
            {
                // The loop's increment takes the last step: for "<b>", of length 3, i moves by 2
                // and then by 1.
                i += length - 1;
            }
            else if (text[i] != '\r' && !char.IsLowSurrogate(text[i]))
            {
                // Dropping '\r' makes "\r\n" a single line break. A surrogate pair gives one
                // token, for its high half.
                Add(tokens, allCaps ? char.ToUpperInvariant(text[i]) : text[i], null);
            }
        }
    }

    private void Add(StructList<TextToken> tokens, char character, Sprite? icon)
    {
        tokens.Add() = new TextToken { Character = character, Icon = icon, SpaceBefore = _gap, Style = _style };
        _gap = default;
    }

    /// <returns>The tag's length, or 0 if it isn't a valid tag and is shown as plain text.</returns>
    private int ReadTag(ReadOnlySpan<char> text, StructList<TextToken> tokens)
    {
        // The limit keeps a stray '<' from scanning a long text. An end below 2 means no '>' was
        // found or nothing stands before it, so inner has at least one character below.
        int end = text[..Math.Min(text.Length, MaxTagLength)].IndexOf('>');
        if (end < 2)
        {
            return 0;
        }

        var inner = text[1..end];
        bool isKnown = inner[0] == '/' ? Close(TagOf(inner[1..])) : Open(inner, tokens);
        return isKnown ? end + 1 : 0;
    }

    private bool Open(ReadOnlySpan<char> inner, StructList<TextToken> tokens)
    {
        int nameLength = inner.IndexOfAny('=', ' ');
        var tag = TagOf(nameLength < 0 ? inner : inner[..nameLength]);
        var value = nameLength < 0 ? default : inner[(nameLength + 1)..].Trim(' ');
        // Works on a copy, so that a malformed value leaves the current style as it was.
        var next = _style;
        // The first four arms assign and validate at once: "<b>" has an empty value and turns bold
        // on, while "<b=1>" is refused. A size must also be above zero.
        bool isValid = tag switch
        {
            Tag.Bold => next.IsBold = value.IsEmpty,
            Tag.Italic => next.IsItalic = value.IsEmpty,
            Tag.Strikethrough => next.IsStrikethrough = value.IsEmpty,
            Tag.Superscript => next.IsSuperscript = value.IsEmpty,
            Tag.Size => TryLength(value, out next.Size) && next.Size.Resolve(1) > 0,
            Tag.Cell => TryLength(value, out next.MonospaceWidth),
            Tag.Color => TryColor(value.Trim('"'), out next.Color),
            Tag.Align => TryAlign(value.Trim('"'), out next.Align),
            Tag.Space => TryLength(value, out _gap),
            Tag.Icon => value.StartsWith("name=") && value.Length > "name=".Length,
            _ => false,
        };

        if (isValid && tag == Tag.Icon)
        {
            AddIcon(value["name=".Length..], tokens);
        }
        else if (isValid && tag != Tag.Space)
        {
            // Saves the style from before the tag. Icons and spaces act once and leave nothing to
            // restore.
            _openTags.Add() = (tag, _style);
            _style = next;
        }

        return isValid;
    }

    private void AddIcon(ReadOnlySpan<char> value, StructList<TextToken> tokens)
    {
        // For "coin" in quotes followed by tint, the closing quote is at 5, so the name is
        // characters 1 to 4. Without a closing quote, end is 0 and the whole value is the name.
        // Open has made sure that value isn't empty.
        int end = value[1..].IndexOf('"') + 1;
        var name = value[0] == '"' && end > 0 ? value[1..end] : value;
        if (atlas.FindOrLog(name) is { } icon)
        {
            // The tint applies to this one token, which copies the style when it is added. If the
            // icon isn't found, no token is added, but the tag is still consumed.
            _style.IsTinted = value.EndsWith(" tint") || value.EndsWith(" tint=1");
            Add(tokens, '\0', icon);
            _style.IsTinted = false;
        }
    }

    /// <summary>Closes the most recent tag of a kind. Other tags stay open, so tags need not nest properly.</summary>
    private bool Close(Tag tag)
    {
        int last = _openTags.Count - 1;
        while (last >= 0 && _openTags[last].Tag != tag)
        {
            last--;
        }

        if (last < 0)
        {
            // A known closing tag with nothing to close is swallowed rather than shown.
            return tag != Tag.None;
        }

        // Just this tag's property is restored. In "<b><i></b>" the saved style has italic off, so
        // copying it whole would end the italic as well.
        var before = _openTags[last].Before;
        // Marks the entry as used, so that in "<b><b></b></b>" the second closing tag finds the
        // outer one.
        _openTags[last].Tag = Tag.None;
        switch (tag)
        {
            case Tag.Bold: _style.IsBold = before.IsBold; break;
            case Tag.Italic: _style.IsItalic = before.IsItalic; break;
            case Tag.Strikethrough: _style.IsStrikethrough = before.IsStrikethrough; break;
            case Tag.Superscript: _style.IsSuperscript = before.IsSuperscript; break;
            case Tag.Size: _style.Size = before.Size; break;
            case Tag.Color: _style.Color = before.Color; break;
            case Tag.Cell: _style.MonospaceWidth = before.MonospaceWidth; break;
            case Tag.Align: _style.Align = before.Align; break;
        }

        return true;
    }

    /// <summary>
    /// Names are case-sensitive, so "&lt;B&gt;" stays plain text.
    /// </summary>
    private static Tag TagOf(ReadOnlySpan<char> name) => name switch
    {
        "b" => Tag.Bold,
        "i" => Tag.Italic,
        "s" => Tag.Strikethrough,
        "sup" => Tag.Superscript,
        "size" => Tag.Size,
        "color" => Tag.Color,
        "mspace" => Tag.Cell,
        "align" => Tag.Align,
        "space" => Tag.Space,
        "sprite" => Tag.Icon,
        _ => Tag.None,
    };

    private static bool TryLength(ReadOnlySpan<char> text, out TextLength length)
    {
        bool isPercent = text.EndsWith("%");
        bool isEm = text.EndsWith("em");
        var digits = isPercent ? text[..^1] : isEm || text.EndsWith("px") ? text[..^2] : text;
        bool isNumber = float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number);
        // "50%" gives 0.5 ems, "1.5em" gives 1.5 ems, and "20px" or "20" gives 20 canvas units.
        length = isPercent ? new(number / 100, 0) : isEm ? new(number, 0) : new(0, number);
        return isNumber;
    }

    private static bool TryAlign(ReadOnlySpan<char> text, out float? align)
    {
        align = text switch { "left" => 0, "center" => 0.5f, "right" => 1, _ => null };
        return align != null;
    }

    private static bool TryColor(ReadOnlySpan<char> text, out Color? color)
    {
        string? hex = text switch
        {
            "aqua" or "cyan" => "#00FFFF",
            "black" => "#000000",
            "blue" => "#0000FF",
            "brown" => "#A52A2A",
            "darkblue" => "#0000A0",
            "fuchsia" or "magenta" => "#FF00FF",
            "green" => "#008000",
            "grey" => "#808080",
            "lightblue" => "#ADD8E6",
            "lime" => "#00FF00",
            "maroon" => "#800000",
            "navy" => "#000080",
            "olive" => "#808000",
            "orange" => "#FFA500",
            "purple" => "#800080",
            "red" => "#FF0000",
            "silver" => "#C0C0C0",
            "teal" => "#008080",
            "white" => "#FFFFFF",
            "yellow" => "#FFFF00",
            _ => null,
        };
        // Text that isn't a listed name is tried as a hex code itself. The out value is set even
        // on failure, so callers must check the result.
        bool isColor = Color.TryParseHex(hex ?? text, out var found);
        color = found;
        return isColor;
    }
}

/*
 * Turns an object graph into compact JSON text by recursion. Write starts a new writer, and
 * WriteValue picks the JSON form from the value's runtime type. Dictionaries, lists and objects
 * pass their contents back to WriteValue, and the pieces go in order into one shared buffer.
 * SavedMember supplies an object's members, so their names and order come from the class itself.
 * SavedGameReader reads the result, so a change of form here needs a matching rule there.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Game.Data;

/// <summary>
/// Hand-written JSON writer for the saved game. Saves happen during play and must be fast from the first call;
/// the JSON library needs dozens of saves to warm up.
/// </summary>
internal sealed class SavedGameWriter
{
    /// <summary>Bypasses tiered compilation, which optimizes a method only after about 30 calls.</summary>
    private const MethodImplOptions FullyOptimized = MethodImplOptions.AggressiveOptimization;

    private readonly StringBuilder _text = new(); // grows in small chunks; one large buffer would trigger full garbage collections

    public static string Write(object root)
    {
        var writer = new SavedGameWriter();
        writer.WriteValue(root);
        return writer._text.ToString();
    }

    [MethodImpl(FullyOptimized)]
    private void WriteValue(object? value)
    {
        // The order of the cases matters. Strings and dictionaries are also IEnumerable, so they
        // must be matched before lists, and float and double must precede the general primitive
        // case to keep their decimal point.
        switch (value)
        {
            case null:
                _text.Append("null");
                break;
            case bool isTrue:
                _text.Append(isTrue ? "true" : "false");
                break;
            case Enum member:
                // "D" gives the number, so State.InGame becomes 2 and renaming a member doesn't
                // affect saved values.
                _text.Append(member.ToString("D"));
                break;
            case float number:
                WriteFloat(number.ToString(CultureInfo.InvariantCulture), float.IsFinite(number));
                break;
            case double number:
                WriteFloat(number.ToString(CultureInfo.InvariantCulture), double.IsFinite(number));
                break;
            case string text:
                WriteString(text);
                break;
            case DateTime date:
                WriteString(SavedDate.Format(date));
                break;
            case IDictionary map:
                WriteDictionary(map);
                break;
            case IEnumerable list:
                WriteList(list);
                break;
            case IFormattable number when value.GetType().IsPrimitive:
                _text.Append(number.ToString(null, CultureInfo.InvariantCulture));
                break;
            default:
                WriteObject(value);
                break;
        }
    }

    /// <summary>Always writes a decimal point or an exponent, so the value reads back as floating point.</summary>
    [MethodImpl(FullyOptimized)]
    private void WriteFloat(string number, bool isFinite)
    {
        if (isFinite)
        {
            // 5 becomes 5.0, while 0.5 and 1E+20 stay as they are.
            _text.Append(number).Append(number.AsSpan().ContainsAny('.', 'E') ? "" : ".0");
        }
        else
        {
            // JSON has no literal for NaN or infinity, so they are quoted; the reader parses the
            // string back.
            WriteString(number);
        }
    }

    [MethodImpl(FullyOptimized)]
    private void WriteString(string text)
    {
        _text.Append('"');
        foreach (char character in text)
        {
            if (character is '"' or '\\')
            {
                _text.Append('\\').Append(character);
            }
            else if (char.IsControl(character) || char.IsSurrogate(character) || character is '\u2028' or '\u2029')
            {
                _text.Append("\\u").Append(((int)character).ToString("x4"));
            }
            else
            {
                _text.Append(character);
            }
        }

        _text.Append('"');
    }

    [MethodImpl(FullyOptimized)]
    private void WriteDictionary(IDictionary map)
    {
        // Also marks emptiness: it is still the opening brace after the loop only if nothing was
        // written.
        char separator = '{';
        foreach (DictionaryEntry entry in map)
        {
            _text.Append(separator);
            // Enum keys are written by name, unlike enum values. Renaming a member makes the
            // reader skip entries saved under the old name.
            WriteString(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            _text.Append(':');
            WriteValue(entry.Value);
            separator = ',';
        }

        _text.Append(separator == '{' ? "{}" : "}");
    }

    [MethodImpl(FullyOptimized)]
    private void WriteList(IEnumerable list)
    {
        char separator = '[';
        foreach (object? item in list)
        {
            _text.Append(separator);
            // A null item is written as null, but the reader drops it, so later items move up.
            WriteValue(item);
            separator = ',';
        }

        _text.Append(separator == '[' ? "[]" : "]");
    }

    [MethodImpl(FullyOptimized)]
    private void WriteObject(object value)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack(); // a reference cycle throws instead of overflowing the stack
        char separator = '{';
        foreach (var member in SavedMember.Of(value.GetType()))
        {
            object? content = member.Get(value);
            // Equals compares boxed values by content, where == would compare references. A member
            // left out keeps whatever the target object holds when read, not necessarily the
            // type's default.
            if (!member.IsOptional || !Equals(member.Omitted, content))
            {
                _text.Append(separator).Append('"').Append(member.Name).Append("\":");
                WriteValue(content);
                separator = ',';
            }
        }

        _text.Append(separator == '{' ? "{}" : "}");
    }
}

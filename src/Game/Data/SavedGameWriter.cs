using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Game;

/// <summary>
/// Writes the saved game. That happens in the middle of play, so it has to be quick from the first time on;
/// the library that reads it would need dozens of saves to get there.
/// </summary>
internal sealed class SavedGameWriter
{
    private static readonly ConcurrentDictionary<Type, (string Name, Func<object, object?> Read)[]> _members = [];

    /// <summary>Such a method is compiled well for its first call, others only after some thirty.</summary>
    private const MethodImplOptions AtOnce = MethodImplOptions.AggressiveOptimization;

    private readonly StringBuilder _text = new(); // it grows in small pieces: a large one would soon call for a full collection

    public static string Write(object root)
    {
        var writer = new SavedGameWriter();
        writer.WriteValue(root);
        return writer._text.ToString();
    }

    [MethodImpl(AtOnce)]
    private void WriteValue(object? value)
    {
        switch (value)
        {
            case null:
                _text.Append("null");
                break;
            case bool isTrue:
                _text.Append(isTrue ? "true" : "false");
                break;
            case Enum member:
                _text.Append(member.ToString("D"));
                break;
            case float number:
                WriteFraction(number.ToString(CultureInfo.InvariantCulture), float.IsFinite(number));
                break;
            case double number:
                WriteFraction(number.ToString(CultureInfo.InvariantCulture), double.IsFinite(number));
                break;
            case string text:
                WriteText(text);
                break;
            case DateTime date:
                WriteText(SavedDateConverter.Write(date));
                break;
            case IDictionary map:
                WriteMap(map);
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

    /// <summary>Always with a point or an exponent, so that readers see what it is.</summary>
    [MethodImpl(AtOnce)]
    private void WriteFraction(string number, bool isFinite)
    {
        if (isFinite)
        {
            _text.Append(number).Append(number.AsSpan().ContainsAny('.', 'E') ? "" : ".0");
        }
        else
        {
            WriteText(number);
        }
    }

    [MethodImpl(AtOnce)]
    private void WriteText(string text)
    {
        _text.Append('"');
        foreach (char letter in text)
        {
            if (letter is '"' or '\\')
            {
                _text.Append('\\').Append(letter);
            }
            else if (char.IsControl(letter) || char.IsSurrogate(letter) || letter is '\u2028' or '\u2029')
            {
                _text.Append("\\u").Append(((int)letter).ToString("x4"));
            }
            else
            {
                _text.Append(letter);
            }
        }

        _text.Append('"');
    }

    [MethodImpl(AtOnce)]
    private void WriteMap(IDictionary map)
    {
        char before = '{';
        foreach (DictionaryEntry entry in map)
        {
            _text.Append(before);
            WriteText(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            _text.Append(':');
            WriteValue(entry.Value);
            before = ',';
        }

        _text.Append(before == '{' ? "{}" : "}");
    }

    [MethodImpl(AtOnce)]
    private void WriteList(IEnumerable list)
    {
        char before = '[';
        foreach (object? item in list)
        {
            _text.Append(before);
            WriteValue(item);
            before = ',';
        }

        _text.Append(before == '[' ? "[]" : "]");
    }

    [MethodImpl(AtOnce)]
    private void WriteObject(object value)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack(); // a circle ends as an error, not with the game
        char before = '{';
        foreach (var (name, read) in _members.GetOrAdd(value.GetType(), MembersOf))
        {
            _text.Append(before).Append(name);
            WriteValue(read(value));
            before = ',';
        }

        _text.Append(before == '{' ? "{}" : "}");
    }

    /// <summary>Public fields, then readable properties.</summary>
    private static (string Name, Func<object, object?> Read)[] MembersOf(Type type) =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(static field => ($"\"{field.Name}\":", (Func<object, object?>)field.GetValue)),
        .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public).Where(static property => property.CanRead)
            .Select(static property => ($"\"{property.Name}\":", (Func<object, object?>)property.GetValue)),
    ];
}

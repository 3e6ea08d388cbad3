namespace Engine;

/// <summary>The outcome of a web request: an answer, an HTTP error with its text, or a <see cref="Failure"/>.</summary>
public sealed class Answer : IWaitable
{
    private readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);

    public bool IsDone { get; private set; }

    /// <summary>The HTTP status, 0 without an answer.</summary>
    public int Status { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>Why there is no answer.</summary>
    public string? Failure { get; private set; }

    public bool IsSuccess => Status is >= 200 and < 300;

    Exception? IWaitable.Error => null;

    public string? Header(string name) => headers.GetValueOrDefault(name);

    internal void Finish(int status, string text, IEnumerable<KeyValuePair<string, IEnumerable<string>>> answered)
    {
        foreach (var (name, values) in answered)
        {
            headers[name] = string.Join(", ", values);
        }

        (Status, Text, IsDone) = (status, text, true);
    }

    internal void Fail(string reason) => (Failure, IsDone) = (reason, true);
}

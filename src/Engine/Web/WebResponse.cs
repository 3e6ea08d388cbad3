namespace Engine;

/// <summary>The result of a web request: an HTTP response of any status, or a <see cref="Failure"/>.</summary>
public sealed class WebResponse : IWaitable
{
    private readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase);

    public bool IsDone { get; private set; }

    /// <summary>The HTTP status code; 0 if no response arrived.</summary>
    public int Status { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>The reason why no response arrived; otherwise null.</summary>
    public string? Failure { get; private set; }

    public bool IsSuccess => Status is >= 200 and < 300;

    Exception? IWaitable.Error => null;

    public string? Header(string name) => _headers.GetValueOrDefault(name);

    internal void Complete(int status, string text, IEnumerable<KeyValuePair<string, IEnumerable<string>>> responseHeaders)
    {
        foreach (var (name, values) in responseHeaders)
        {
            _headers[name] = string.Join(", ", values);
        }

        Status = status;
        Text = text;
        IsDone = true;
    }

    internal void Fail(string reason)
    {
        Failure = reason;
        IsDone = true;
    }
}

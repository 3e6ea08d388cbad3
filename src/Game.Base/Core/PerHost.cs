using Engine;

namespace Game.Core;

/// <summary>A lazily created value that is recreated for each <see cref="Host"/>, so static state cannot leak between hosts.</summary>
public sealed class PerHost<T>(Func<T> factory)
    where T : class
{
    private Host? _host;
    private T? _value;

    public T Value
    {
        get
        {
            var host = Host.IsRunning ? Host.Current : null;
            if (_value == null || _host != host)
            {
                _value = factory();
                _host = host; // last, so that a factory that failed runs again instead of leaving the previous host's value
            }

            return _value;
        }
    }
}

using Engine;

namespace Game;

/// <summary>One object for each run of the game: what it holds must not outlive the run's host.</summary>
public sealed class PerRun<T>(Func<T> make)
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
                (_host, _value) = (host, make());
            }

            return _value;
        }
    }
}

namespace Engine;

/// <summary>Spreads the items of a task over several threads. Unlike <see cref="Parallel"/>, it allocates nothing.</summary>
internal sealed class ParallelWork : IDisposable
{
    private const int MaxHelpers = 7;

    private readonly SemaphoreSlim _started = new(0);
    private readonly int _helpers = Math.Min(MaxHelpers, Environment.ProcessorCount - 1);
    private Action<int> _process = static _ => { };
    private Exception? _exception;
    private int _finished;
    private volatile bool _isDisposed;

    /// <summary>The number of items in the upper half, and of those taken in the lower half: a thread that comes late must not mix up two tasks.</summary>
    private long _taken;

    public ParallelWork()
    {
        for (int i = 0; i < _helpers; i++)
        {
            new Thread(Help) { IsBackground = true, Name = "Drawing" }.Start();
        }
    }

    /// <summary>Returns when all items are processed, without waiting for threads that had none.</summary>
    /// <param name="process">Takes the item's index. Called by all threads.</param>
    public void Run(int count, Action<int> process)
    {
        _process = process;
        _finished = 0;
        Interlocked.Exchange(ref _taken, (long)count << 32);
        if (_started.CurrentCount < _helpers)
        {
            _started.Release(_helpers - _started.CurrentCount);
        }

        TakeItems();
        var wait = default(SpinWait);
        while (Volatile.Read(ref _finished) < count)
        {
            wait.SpinOnce(sleep1Threshold: -1);
        }

        if (_exception is { } exception)
        {
            _exception = null;
            throw new InvalidOperationException("A part of the frame could not be drawn.", exception);
        }
    }

    /// <summary>Ends the threads, which would keep alive all that they have drawn.</summary>
    public void Dispose()
    {
        _isDisposed = true;
        _started.Release(_helpers + 1);
    }

    private void Help()
    {
        for (_started.Wait(); !_isDisposed; _started.Wait())
        {
            TakeItems();
        }
    }

    private void TakeItems()
    {
        while (Interlocked.Increment(ref _taken) is var taken && (int)taken <= taken >> 32)
        {
            try
            {
                _process((int)taken - 1);
            }
            catch (Exception exception)
            {
                _exception = exception;
            }

            Interlocked.Increment(ref _finished);
        }
    }
}

namespace Engine;

/// <summary>The listeners of a static event. Every host has its own, so they end with their game.</summary>
/// <example><code>
/// private static readonly HostEvent&lt;Action&lt;int&gt;&gt; _levelUp = new();
///
/// public static event Action&lt;int&gt; OnLevelUp { add => _levelUp.Add(value); remove => _levelUp.Remove(value); }
///
/// _levelUp.Listeners?.Invoke(3);
/// </code></example>
public sealed class HostEvent<THandler>
    where THandler : Delegate
{
    private readonly HostSlot<THandler> _slot = new();

    public THandler? Listeners => _slot.Value;

    public void Add(THandler? listener) => _slot.Value = (THandler?)Delegate.Combine(_slot.Value, listener);

    public void Remove(THandler? listener) => _slot.Value = (THandler?)Delegate.Remove(_slot.Value, listener);
}

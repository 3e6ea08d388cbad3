using Engine;

namespace Game.Integration;

/// <summary>The store's in-app review API. Both coroutines throw on failure.</summary>
public interface IStoreReview
{
    /// <summary>Must be called before every <see cref="Launch"/>.</summary>
    IEnumerator<Wait> Prepare();

    /// <summary>Completes when the player returns to the game. The store decides whether the prompt is shown.</summary>
    IEnumerator<Wait> Launch();
}

/// <summary>Desktop implementation: always fails, so callers fall back to the store page.</summary>
public sealed class NoStoreReview : IStoreReview
{
    public IEnumerator<Wait> Prepare() => throw new NotSupportedException("In-app review is not supported on this platform.");

    public IEnumerator<Wait> Launch() => throw new NotSupportedException("In-app review is not supported on this platform.");
}

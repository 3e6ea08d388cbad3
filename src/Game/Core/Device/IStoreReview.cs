using Engine;

namespace Game;

/// <summary>The store's own way to ask for a rating inside the game. Steps that fail end with an error.</summary>
public interface IStoreReview
{
    /// <summary>Has to be done anew before each launch.</summary>
    IEnumerator<Wait> Prepare();

    /// <summary>Ends when the player is back. The store itself decides whether it really asks.</summary>
    IEnumerator<Wait> Launch();
}

/// <summary>A desktop's store has none: only its page.</summary>
public sealed class NoStoreReview : IStoreReview
{
    public IEnumerator<Wait> Prepare() => throw new NotSupportedException("There is no store to ask.");

    public IEnumerator<Wait> Launch() => throw new NotSupportedException("There is no store to ask.");
}

using Engine;

namespace Game.Hero.Screens;

/// <summary>A cell of an <see cref="ItemListRevealDialog{TView}"/>.</summary>
public abstract class ItemAnimationView : Element
{
    protected const float Side = 200;

    private Sequence _sequence;

    protected ItemAnimationView() => HitTest = HitTestMode.None;

    public bool IsAnimationPlaying => !_sequence.IsDone;

    /// <param name="siblingIndex">The cell's turn in the animation; null shows its end.</param>
    public void Init(ItemQualityPair pair, int? siblingIndex)
    {
        CompleteAnimation();
        ShowResult(pair);
        if (siblingIndex is { } index)
        {
            _sequence = PlayAnimation(index);
        }
    }

    public void CompleteAnimation() => _sequence.Complete();

    protected abstract void ShowResult(ItemQualityPair pair);

    protected abstract Sequence PlayAnimation(int siblingIndex);
}

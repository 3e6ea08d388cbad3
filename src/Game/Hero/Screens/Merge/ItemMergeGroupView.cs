using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The overlapping copies of an item that one tap merges.</summary>
public sealed class ItemMergeGroupView : Kit.Pressable
{
    public const float PictureSide = 190;

    public ItemMergeGroupView(int itemCount, Action<ItemMergeGroupView> merge)
    {
        Color = Color.Clear;
        Clicked += () => merge(this);
        ItemMergeViews = [.. Enumerable.Range(0, itemCount).Select(_ => Add(new ItemMergeView(PictureSide)))];
    }

    public ItemQualityPair ItemQualityPair { get; private set; } = default!;

    /// <summary>From left to right.</summary>
    public IReadOnlyList<ItemMergeView> ItemMergeViews { get; }

    /// <param name="initialDelay">Seconds until the copies fan out; null shows them fanned out.</param>
    public void Init(ItemQualityPair pair, float? initialDelay)
    {
        ItemQualityPair = pair;
        int last = ItemMergeViews.Count - 1;
        foreach (var (index, view) in ItemMergeViews.Index())
        {
            view.RefreshVisuals(pair);
            view.Position = new(PictureSide * ((float)index / last - 0.5f), 0);
            if (initialDelay is { } delay)
            {
                view.SlideTo(view.Position, 0.2f).From(Vector2.Zero).Ease(Ease.OutBack).Delay(delay + 0.01f * (last - index));
            }
        }
    }
}

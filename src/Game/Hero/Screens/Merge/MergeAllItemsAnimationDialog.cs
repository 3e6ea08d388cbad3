using Game.Data;

namespace Game.Hero.Screens;

/// <summary>The results of merging everything. It is given the items as they were before each merge.</summary>
public sealed class MergeAllItemsAnimationDialog() : ItemListRevealDialog<MergeItemsAnimationView>(UIColor.Purple, "MERGED!");

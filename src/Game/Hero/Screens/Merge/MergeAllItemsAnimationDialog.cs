using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The results of merging everything. It is given the items as they were before each merge.</summary>
public sealed class MergeAllItemsAnimationDialog() : ItemListRevealDialog<MergeItemsAnimationView>(UIColor.Purple, "MERGED!");

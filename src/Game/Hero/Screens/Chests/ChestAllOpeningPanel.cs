using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Everything that came out of several chests.</summary>
public sealed class ChestAllOpeningPanel() : ItemListRevealDialog<CollectItemsAnimationView>(UIColor.Orange, "NEW GEAR!");

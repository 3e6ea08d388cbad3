using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Puts the best of the new items on the hero, on the screen that presents them.</summary>
public sealed class EquipBestButton : Kit.Button
{
    private List<ItemQualityPair> _items = [];

    public EquipBestButton()
        : base(UIColor.Green, "EQUIP", 60)
    {
        Active = false;
        Add(new Kit.Shine());
        Clicked += Equip;
    }

    /// <summary>Raised with a text that tells the player what it has brought.</summary>
    public event Action<string>? Equipped;

    /// <summary>Appears if any of the items makes the player stronger.</summary>
    public void Offer(List<ItemQualityPair> items)
    {
        _items = items;
        Active = FindBest().Any();
        if (Active)
        {
            this.ScaleTo(1, 0.4f).From(Vector3.Zero).Ease(Ease.OutBack);
        }
    }

    /// <summary>One item for each slot that has a better one.</summary>
    private IEnumerable<ItemQualityPair> FindBest() => _items.Distinct()
        .GroupBy(static pair => pair.Item.ItemSlotType, static (_, pairs) => pairs.MaxBy(HeroShortcuts.GetPowerGain))
        .Where(static pair => HeroShortcuts.GetPowerGain(pair) >= PowerGain.Noticeable);

    private void Equip()
    {
        float power = CrowdPower.Calculate();
        HeroShortcuts.ItemSets.TryGetActiveItemSet(out var set);
        RewardGranter.Grant(() => FindBest().ToList().ForEach(HeroShortcuts.ItemsV2.ToggleEquipped));
        HeroSounds.Play(HeroSounds.Equip);
        Haptics.Tap();
        Active = false;
        string loss = set == null || HeroShortcuts.ItemSets.IsItemSetActive(set.Key) ? "" : HeroShortcuts.DescribeEnd(set);
        Equipped?.Invoke($"Equipped!   {PowerGain.DescribeRise(PowerGain.Since(power))}   {loss}".TrimEnd());
    }
}

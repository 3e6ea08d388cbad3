using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression.Screens;

/// <summary>Reveals the abilities that a purchase has levelled.</summary>
public sealed class AbilityUpgradePanel() : CardRevealDialog<AbilityUIElement>("CONTINUE")
{
    private AbilityConfig? _single;

    /// <param name="abilities">One entry per level gained.</param>
    public void Init(List<AbilityConfig> abilities)
    {
        Init();
        _single = abilities.Count == 1 ? abilities[0] : null;
        Reveal(abilities.Count, Fill, abilities is [var single] ? Describe(single) : "", closesWhenSkipped: abilities.Count == 1);

        Rarity Fill(AbilityUIElement card, int index)
        {
            // An ability that was drawn again later shows the level that this draw gave it.
            var ability = abilities[index];
            int level = AbilityManager.Instance.GetAbilityData(ability).Level - abilities.Skip(index + 1).Count(later => later == ability);
            card.Init(ability, new() { Status = AbilityStatus.Activated, Level = level - (_single == null ? 0 : 1) });
            return ability.Rarity;
        }
    }

    /// <summary>A single card comes with its previous level and turns over to the new one.</summary>
    protected override float Show(Sequence reveal, AbilityUIElement card, Rarity rarity, float time)
    {
        time = base.Show(reveal, card, rarity, time);
        if (_single is { } ability)
        {
            float scale = card.LocalScale.X;
            reveal.Insert(time + 0.4f, card.ScaleTo(new Vector3(0, scale, 1), 0.1f).OnComplete(() => card.Init(ability, AbilityManager.Instance.GetAbilityData(ability))))
                .Insert(time + 0.5f, card.ScaleTo(scale, 0.1f));
        }

        return time;
    }

    private static string Describe(AbilityConfig ability)
    {
        int level = AbilityManager.Instance.GetAbilityData(ability).Level;
        return $"{ability.Rarity.Name}  {"LVL".Subscript()}{level - 1}{BonusText.GetUpgradeValueString($"{level}")}\n" +
            $"{BonusText.GetStatString(ability.StatType)}  {GetValueString(level - 1)}{BonusText.GetUpgradeValueString(GetValueString(level))}";

        string GetValueString(int atLevel) => AbilityText.GetValueString(
            ability.GetValue(atLevel) + (ability.StatModifierType == StatModifierType.Multiplier ? CardStatsController.DefaultCriticalHitMultiplier : 0), ability.StatModifierType);
    }
}

using Game.Core;
using Game.Data;

namespace Game.Progression.Screens;

/// <summary>Reveals the abilities that a purchase has levelled.</summary>
public sealed class AbilityUpgradePanel() : CardRevealDialog<AbilityUIElement>("CONTINUE")
{
    /// <param name="abilities">One entry per level gained.</param>
    public void Init(List<AbilityConfig> abilities)
    {
        Init();
        Reveal(abilities.Count, Fill, abilities is [var single] ? Describe(single) : "", closesWhenSkipped: abilities.Count == 1);

        Rarity Fill(AbilityUIElement card, int index)
        {
            // An ability that was drawn again later shows the level that this draw gave it.
            var ability = abilities[index];
            int level = AbilityManager.Instance.GetAbilityData(ability).Level - abilities.Skip(index + 1).Count(later => later == ability);
            card.Init(ability, new() { Status = AbilityStatus.Activated, Level = level });
            return ability.Rarity;
        }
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

using Game.Data;

namespace Game.Progression.Screens;

/// <summary>Reveals the abilities whose missions have been completed.</summary>
public sealed class AbilityUnlockPanel() : CardRevealDialog<AbilityUIElement>("CLAIM")
{
    public void Init(List<AbilityConfig> abilities)
    {
        Init();
        Reveal(abilities.Count, Fill, description: "", closesWhenSkipped: false);

        Rarity Fill(AbilityUIElement card, int index)
        {
            card.Init(abilities[index], new() { Status = AbilityStatus.Activated });
            return abilities[index].Rarity;
        }
    }
}

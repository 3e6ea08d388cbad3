using Game.Data;
using Game.Progression;
using Game.Progression.Screens;

namespace Game.Tools;

internal sealed class AbilityPages : IGalleryPages
{
    public static Dictionary<string, string> AbilitiesOn => new() { [AbilityRemoteConfig.USE_ABILITY_KEY] = "true" };

    public IEnumerable<GalleryPage> Pages =>
    [
        NavigationPages.At("abilities-empty", NavigationState.Cards) with { Progress = (1, 3, 2), Remote = AbilitiesOn },
        Page("abilities-tab", static _ => { }) with { Progress = (1, 4, 2) },
        Page("abilities-inspect", tab => Inspect(tab, 0)),
        Page("abilities-inspect-locked", tab => Inspect(tab, 10)),
        Page("abilities-bonuses", tab => tab.GetDialog<AbilitiesInfoDialog>().Init()),
        Page("abilities-unlock", tab => tab.GetDialog<AbilityUnlockPanel>().Init(Abilities[6..9])) with { SettleSeconds = 3 },
        Page("abilities-upgrade", tab => tab.UpgradePanel.Init(AbilityManager.Instance.PurchaseAbility(1))) with { SettleSeconds = 2 },
        Page("abilities-upgrade-ten", tab => tab.UpgradePanel.Init(AbilityManager.Instance.PurchaseAbility(10))) with { SettleSeconds = 4 },
        new("abilities-compensation")
        {
            Progress = (1, 3, 2), Save = static save => save.Root.AbilityData.PurchasedAbilityCount = 14, Ready = GalleryPage.Shows<AbilityCompensationPopup>,
        },
    ];

    private static List<AbilityConfig> Abilities => AbilitySystemConfig.Current.AbilityConfigs;

    private static GalleryPage Page(string name, Action<AbilityTab> show) =>
        CardPages.OnTab(name, show) with { Remote = AbilitiesOn, Save = Fill, Open = BuySome };

    private static void Fill(GallerySave save)
    {
        save.Root.PlayerData.Diamond = 1250;
        save.Root.LevelData.BattleIndex = 1;
        save.Root.LevelData.DungeonIndex = 1;
    }

    private static void BuySome()
    {
        AbilityManager.Instance.PurchaseAbility(8);
        AbilityTestManager.PurchaseDoubleShot();
        AbilityTestManager.PurchaseCriticalChance();
    }

    private static void Inspect(AbilityTab tab, int index) =>
        tab.GetDialog<AbilityInspectDialog>().Init(Abilities[index], AbilityManager.Instance.GetAbilityData(Abilities[index]));
}

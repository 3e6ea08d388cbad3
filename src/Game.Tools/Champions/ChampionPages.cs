using Engine;
using Game.Champions;
using Game.Champions.Screens;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>The champion screens in their states, and each champion making its entrance and casting its three skills at standing enemies.</summary>
internal sealed class ChampionPages : IGalleryPages
{
    private const float SecondsPerSkill = 3;

    public IEnumerable<GalleryPage> Pages =>
    [
        At("tab"),
        At("tab-empty") with { Progress = (1, 5, 4), Save = null },
        At("tab-locked") with { Progress = (1, 4, 3), Save = null },
        At("tab-full") with { Progress = (3, 2, 3), Save = OwnAll, Remote = new() { ["champions_config"] = """{"IsActive":true,"IsPremiumSlotActive":false}""" } },
        At("tab-unlockable") with { Save = static save => OwnSome(save, unlockTokens: 500) },
        At("tab-swap", static tab => tab.ToggleChampionActive(ChampionType.Archer)),
        At("inspect", static tab => tab.ChampionViewClicked(ChampionType.Viking)),
        At("inspect-poor", static tab => tab.ChampionViewClicked(ChampionType.Magician)),
        At("inspect-max", static tab => tab.ChampionViewClicked(ChampionType.Space)) with { Save = OwnAll },
        At("unlock-next", static tab => tab.ChampionViewClicked(ChampionType.Cowboy)),
        At("unlock-diamonds", static tab => tab.ChampionViewClicked(ChampionType.Pirate)),
        At("groups", static tab => tab.GetDialog<ChampionGroupsInfoDialog>().Init()),
        At("info", static tab => tab.GetDialog<ChampionsFeatureInfoDialog>().Init()) with { SettleSeconds = 3 },
        At("unlocked", static _ => ChampionsManager.Instance.UnlockChampion(ChampionType.Ninja)) with { SettleSeconds = 2.2f },
        At("progress", static _ => UIManager.Instance.RewardDisplayController.DisplayReward(RewardType.VikingChampionShard, 40)) with { SettleSeconds = 2.8f },
        .. Enum.GetValues<ChampionType>().Skip(1).SelectMany(static type => new[] { Entrance(type), Skill(type) }),
    ];

    private static GalleryPage At(string name, Action<ChampionsTab>? open = null) =>
        new($"champions-{name}") { Progress = (2, 2, 3), Save = OwnSome, Script = () => NavigationPages.OnTab(open) };

    private static void OwnSome(GallerySave save) => OwnSome(save, unlockTokens: 30);

    private static void OwnSome(GallerySave save, int unlockTokens)
    {
        ChampionSaves.Own(save.Root, ChampionType.Viking, 4, slot: 0);
        ChampionSaves.Own(save.Root, ChampionType.Archer, 2);
        ChampionSaves.Own(save.Root, ChampionType.Magician, 7, slot: 1);
        save.Get<PlayerData>().ChampionCurrencies = new()
        {
            [CurrencyType.VikingChampionShard] = 60,
            [CurrencyType.MagicianChampionShard] = 11,
            [CurrencyType.ChampionUpgradeToken] = 38,
            [CurrencyType.ChampionUnlockToken] = unlockTokens,
        };
    }

    private static void OwnAll(GallerySave save)
    {
        ChampionType[] lineup = [ChampionType.Robot, ChampionType.Space, ChampionType.Ice];
        foreach (var type in Enum.GetValues<ChampionType>().Skip(1))
        {
            ChampionSaves.Own(save.Root, type, lineup.Contains(type) ? 15 : 14, Array.IndexOf(lineup, type));
        }

        save.Get<PlayerData>().ChampionCurrencies = new() { [CurrencyType.NinjaChampionShard] = 123_456, [CurrencyType.ChampionUpgradeToken] = 9_876_543 };
    }

    private static GalleryPage Entrance(ChampionType type) =>
        At($"entrance-{type.ToString().ToLowerInvariant()}", tab => tab.ChampionViewClicked(type)) with { SettleSeconds = 0.7f };

    private static GalleryPage Skill(ChampionType type) => new($"champions-skill-{type.ToString().ToLowerInvariant()}")
    {
        Progress = (1, 1, 7), // before the hero joins, who would stand between the champion and the camera
        Save = save =>
        {
            ChampionSaves.Own(save.Root, type, 10, slot: 0);
            save.Get<PlayerData>().AddPeopleLevel = 2;
        },
        Script = CastAll,
        SettleSeconds = 1,
    };

    private static IEnumerator<Wait> CastAll()
    {
        yield return Wait.For(Bot.CloseModals());
        var crowd = BenchmarkScene.StartStandoff(enemies: 5, distance: 17, fireRate: 0.01f);
        crowd.CrowdAnimationController.StopAttackAnimation();
        yield return Wait.Seconds(1);
        crowd.Run(CastInTurn(crowd.GetChampions()[0]));
    }

    /// <summary>The best skill comes first, for the page's picture.</summary>
    private static IEnumerator<Wait> CastInTurn(ChampionWarrior warrior)
    {
        warrior.StopSkillCoroutine();
        var skills = warrior.Champion.SkillStrategies;
        for (int i = skills.Count - 1; ; i = (i + 1) % skills.Count)
        {
            var casting = warrior.Run(warrior.CastRepeatedly(skills[i], 2 * SecondsPerSkill, firstWait: 0.2f));
            yield return Wait.Seconds(SecondsPerSkill);
            casting.Stop();
        }
    }
}

using Engine;
using Game.Extras;
using Game.Levels;
using Game.Ui;

namespace Game.Tools;

internal sealed class RankPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("rank-level-up") { Open = () => ShowLevelUp(5), SettleSeconds = 1.5f },
        new("rank-level-up-no-caps") { Open = () => ShowLevelUp(17), SettleSeconds = 1.5f },
        new("rank-label") { Open = ShowLabel, SettleSeconds = 2 },
    ];

    private static void ShowLevelUp(int level)
    {
        RankConfig.Current.IdleButtonsMaxPerLevelsPerRank[GameplayRuntimeConfig.CurrentEra.EraType] = [new() { Rank = 5, IdleMaxLevel = 20 }, new() { Rank = 10, IdleMaxLevel = 40 }];
        var panel = UIManager.Instance.GetDialog<RankLevelUpPanel>();
        panel.Init(level, level - 1, RankConfig.Current.GetDiamondReward(level));
        panel.InitVisuals();
    }

    private static void ShowLabel()
    {
        const float Xp = 300;
        var save = new RankSaveData();
        UIManager.Instance.DialogsParent.Add(new Kit.Page("RANK")).Add(new RankLabel(save) { LocalScale = new(2) });
        new RankManager(save, RankConfig.Current, useRankSystem: true).IncreaseXp(Xp);
        RankLabel.Collect(new(Screen.Size / 2, 0), Xp);
    }
}

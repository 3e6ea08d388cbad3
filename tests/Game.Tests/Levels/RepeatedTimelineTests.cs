using Game.Data;
using Game.Levels;
using Game.Tests.Variants;

namespace Game.Tests.Levels;

public sealed class RepeatedTimelineTests
{
    [Fact]
    public void ErasWithAnEarlierLookUseTheRemoteValuesOfTheLastTimeline()
    {
        string values = string.Join(',', Enumerable.Range(1, 15).Select(static number => $$"""{"DiamondReward":{{number * 100}}}"""));
        using var game = TestGame.Start(
            timeline: 4, remote: Variant.ToRemote($"use_early_content_opening_era_remote_config era_remote_config.EraRemoteDatas=[{values}]"));

        Assert.Equal((EraType.Egypt, 1200), (GameplayRuntimeConfig.Instance.CurrentEra.EraType, GameplayRuntimeConfig.Instance.CurrentEra.GetDiamondReward()));
    }

    [Fact]
    public void WithoutEncoresTheLastTimelineKeepsItsLook()
    {
        using var game = TestGame.Start();
        var timelines = new GameContent { Balance = GameContent.Current.Balance, Rows = GameContent.Current.Rows }.Timelines;

        Assert.Equal(timelines.GetTimelineByIndex(2).Eras.Select(static era => era.EraType), timelines.GetTimelineByIndex(3).Eras.Select(static era => era.EraType));
    }
}

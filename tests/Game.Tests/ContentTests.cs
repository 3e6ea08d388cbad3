using Game.Champions;
using Game.Core;
using Game.Tools;

namespace Game.Tests;

public sealed class ContentTests
{
    [Fact]
    public void ShippedContentPassesTheContentCheck()
    {
        using var game = TestGame.WithoutBoot();
        Assert.Empty(ContentCheck.Run());
    }

    [Fact]
    public void AChampionWithoutAnUnlockPriceIsReported()
    {
        using var game = TestGame.WithoutBoot();
        Settings.Get<ChampionsRemoteConfig>().data.ChampionUnlockPrices.RemoveAt(3);
        Assert.Contains("Magician", Assert.Single(new ChampionContentRules().Check()));
    }
}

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
}

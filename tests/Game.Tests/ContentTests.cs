namespace Game.Tests;

public sealed class ContentTests
{
    [Fact]
    public void TheContentHasNoMistakes()
    {
        using var run = new DataRun();
        Assert.Empty(ContentCheck.Run());
    }
}

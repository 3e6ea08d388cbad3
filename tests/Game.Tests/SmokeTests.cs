namespace Game.Tests;

public sealed class SmokeTests
{
    [Fact]
    public void TheTestRunnerRuns() => Assert.True(true);
}

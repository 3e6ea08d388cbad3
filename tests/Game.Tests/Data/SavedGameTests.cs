using Engine;

namespace Game.Tests;

public sealed class SavedGameTests
{
    [Fact]
    public void ANewGameReadsBackAsItWasWritten()
    {
        using var run = new DataRun();
        var db = run.Load();
        string text = SavedGameJson.Write(db);
        var other = new VaskDB();
        SavedGameJson.Fill(other, text);
        Assert.Equal(text, SavedGameJson.Write(other));
    }
}

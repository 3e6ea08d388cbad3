using Engine;
using Game.Data;
using Game.Tools;

namespace Game.Tests;

public sealed class ToolTests
{
    [Theory]
    [InlineData("daily_tickets", """{ "Battel": 3 }""", "Battel")]
    [InlineData("daily_tickets", """{ "Battle": "three" }""", "Battle")]
    [InlineData("levels/first_level", """{ "Surplus": 1 }""", "Surplus")]
    [InlineData("audio", """{ "Surplus": 1 }""", "Surplus")]
    [InlineData("ads/pet_pack", """{ "Surplus": 1 }""", "Surplus")]
    [InlineData("remote_config", """{ "tag": "local" }""", "data is missing")]
    [InlineData("stray/table", "{}", "no class reads")]
    public void ContentCheckNamesTheFileAndField(string table, string json, string expected)
    {
        using var content = new ChangedContent($"tables/{table}.json", json);
        using var host = new Host(new HostOptions { ContentFolder = content.Folder });

        string error = Assert.Single(ContentCheck.Run());
        Assert.Contains($"tables/{table}.json", error);
        Assert.Contains(expected, error);
    }

    [Fact]
    public void GalleryPageBootsWithItsSaveAndRemoteValues()
    {
        var page = new GalleryPage("test")
        {
            Save = save => save.Get<PlayerData>().Diamond = 777,
            Remote = { ["test_key"] = "5" },
            Ready = () => CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Diamond) == 777 && RemoteConfig.GetInt("test_key", 0) == 5,
        };

        Assert.Empty(Capture(page));
    }

    [Fact]
    public void GalleryPageFailsOnALoggedErrorAnExceptionOrATimeout()
    {
        var page = new GalleryPage("test") { Standalone = () => new Canvas() };

        Assert.Equal(["No such icon"], Capture(page with { Open = () => Log.Write("No such icon") }));
        Assert.Contains("Broken", Assert.Single(Capture(page with { Open = () => throw new InvalidOperationException("Broken") })));
        Assert.Contains("did not become ready", Assert.Single(Capture(page with { Ready = () => false })));
    }

    private static List<string> Capture(GalleryPage page)
    {
        using var host = new Host(new HostOptions());
        return GalleryRunner.Capture(host, page, static () => { });
    }
}

using Engine;
using Engine.Tests;
using Game.Data;
using Game.Integration;
using Game.Player;
using Game.Ui;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>What goes wrong on ordinary desktops must not cost the player their progress.</summary>
public sealed class RecoveryTests : IDisposable
{
    private const string NewGame = """{"PlayerData":{"money":0},"LevelData":{"globalLevelIndex":1}}""";
    private const string Level20 = """{"PlayerData":{"money":0},"LevelData":{"globalLevelIndex":20}}""";
    private const string Level33 = """{"PlayerData":{"money":0},"LevelData":{"globalLevelIndex":33}}""";

    private readonly TemporaryFolder _folder = new();

    private string SavePath => _folder.PathOf("preferences.json");

    public void Dispose() => _folder.Dispose();

    [Theory]
    [InlineData(null, null, 32)]
    [InlineData(OmbreluxConstants.STORAGE_LOCAL, "", 32)]
    [InlineData(OmbreluxConstants.STORAGE_LOCAL, "{}", 32)]
    [InlineData(OmbreluxConstants.STORAGE_LOCAL, """{"PlayerData":{},"LevelData":{}}""", 32)]
    [InlineData(OmbreluxConstants.STORAGE_LOCAL, """{"PlayerData":{"money":5}, "LevelData": { }}""", 32)]
    [InlineData(OmbreluxConstants.STORAGE_VERSION, "0", 33)]
    public void AnEmptiedSaveGivesWayToTheBestCopy(string? key, string? value, int expectedLevel)
    {
        SaveLevels(13);
        SaveLevels(32, 33); // the backup has 13, the previous file 32
        var file = JObject.Parse(File.ReadAllText(SavePath));
        file.Remove("checksum");
        file[key ?? ""] = value;
        File.WriteAllText(SavePath, key == null ? "{}" : file.ToString());

        using var game = TestGame.Start(level: 1, store: new FileStore(_folder.Path));
        Assert.Equal(expectedLevel, game.LevelData.globalLevelIndex);
        Assert.InRange(Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0), 3, 20);
    }

    [Theory]
    [InlineData(Level33, "", 33)]
    [InlineData(Level33, "{}", 33)]
    [InlineData(Level33, """{"PlayerData":{},"LevelData":{}}""", 33)]
    [InlineData(Level33, NewGame, 1)] // the higher version wins, so that support can reset a player
    [InlineData(Level33, Level20, 20)]
    [InlineData("", NewGame, 30)]
    [InlineData("{\"Play", NewGame, 30)]
    [InlineData("""{"PlayerData":{},"LevelData":{}}""", NewGame, 30)]
    [InlineData("{\"Play", Level20, 30)]
    [InlineData("{\"Play", Level33, 33)]
    public void ANewerCloudSaveWinsUnlessItIsDamagedOrTheLocalVersionIsUnknown(string local, string document, int expectedLevel)
    {
        string backup = Level33.Replace("33", "30");
        var store = TestGame.StoreWith(local, backup: backup);
        using var game = StartWithCloud(store, document);
        Assert.Equal(expectedLevel, game.LoadSave().LevelData.globalLevelIndex);
        bool isReplaced = document.Contains($":{expectedLevel}}}");
        Assert.Equal(!isReplaced, game.LogLines.Exists(line => line.Contains("keeping the local save")));
        Assert.Equal(isReplaced || local != Level33, Preferences.Get(DataManager.REPLACED_STORAGE_KEY, Preferences.Get(DataManager.DAMAGED_STORAGE_KEY, "none")) == local);
    }

    [Fact]
    public void AResetByTheServerLeavesNothingOfTheLocalCopy()
    {
        string local = Level33[..^1] + ""","CardData":{"PurchasedCardCount":7}}""";
        using var game = StartWithCloud(TestGame.StoreWith(local, backup: local), NewGame);
        var save = game.LoadSave();
        Assert.Equal((1, 0), (save.LevelData.globalLevelIndex, save.CardData.PurchasedCardCount));
    }

    [Fact]
    public void AnOlderCloudSaveDoesNotWinBecauseTheLocalVersionNumberIsLost()
    {
        var store = TestGame.StoreWith(Level33, version: 0);
        using (var offline = TestGame.WithoutBoot(store))
        {
            offline.LoadSave();
        }

        for (int start = 0; start < 2; start++)
        {
            using var game = StartWithCloud(store, Level20);
            Assert.Equal(33, game.LoadSave().LevelData.globalLevelIndex);
            Assert.True(RemoteConfig.GetBool("use_item_sets", false)); // shipped values hold for the keys that a service doesn't send
        }
    }

    [Theory]
    [InlineData("3.0")]
    [InlineData("3.2")]
    public void ADecimalInAWholeNumberCostsNoOtherValue(string eraIndex)
    {
        string document = $$$"""{"LevelData":{"eraIndex":{{{eraIndex}}},"globalLevelIndex":33},"PlayerData":{"Diamond":5}}""";
        using var game = TestGame.WithoutBoot(TestGame.StoreWith(document));
        var save = game.LoadSave();
        Assert.Equal((3, 33, 5), (save.LevelData.eraIndex, save.LevelData.globalLevelIndex, save.PlayerData.Diamond));
    }

    [Theory]
    [InlineData("")]
    [InlineData(""","CardData":null""")]
    [InlineData(""","CardData":{}""")]
    public void ALostSectionIsTakenFromTheBackup(string section)
    {
        string backup = Level20[..^1] + ""","CardData":{"PurchasedCardCount":7}}""";
        using var game = TestGame.WithoutBoot(TestGame.StoreWith(Level33[..^1] + section + "}", backup: backup));
        var save = game.LoadSave();
        Assert.Equal((33, 7), (save.LevelData.globalLevelIndex, save.CardData.PurchasedCardCount));
    }

    [Theory]
    [InlineData(true, 33)]
    [InlineData(false, 1)]
    public void WithBothFilesDamagedTheGameTakesWhatParsesOrSaysThatItIsNew(bool isOnlyTheChecksumWrong, int expectedLevel)
    {
        SaveLevels(32, 33);
        string text = File.ReadAllText(SavePath);
        File.WriteAllText(SavePath, isOnlyTheChecksumWrong ? text + " " : text[..100]);
        File.WriteAllText(SavePath + ".last", "rubbish");
        using var game = TestGame.Start(level: 1, store: new FileStore(_folder.Path));
        game.Wait(1);
        game.Host.Options.Store.Flush();
        Assert.Equal(expectedLevel, game.LevelData.globalLevelIndex);
        Assert.Equal(!isOnlyTheChecksumWrong, game.VisibleTexts.Contains(SaveFailureNotice.LossHeader));
        Assert.Equal("rubbish", File.ReadAllText(SavePath + ".last.damaged"));
    }

    [Fact]
    public void AnUnreadablePreviousFileStopsTheStartAndIsKept()
    {
        SaveLevels(32, 33);
        var store = new FileStore(_folder.Path);
        using (File.Open(SavePath + ".last", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Contains(".last", Assert.Throws<UserFacingException>(() => TestGame.WithoutBoot(store)).Message);
        }

        store.Write("preferences.json", "{}");
        store.Flush();
        Assert.Contains("""globalLevelIndex\":32""", File.ReadAllText(SavePath + ".last"));
    }

    [Fact]
    public void ADamagedFileThatCannotBeMovedAsideStillFallsBack()
    {
        SaveLevels(32, 33);
        File.WriteAllText(SavePath, "{\"chec");
        Directory.CreateDirectory(SavePath + ".damaged"); // fails the move for root too, unlike a read-only folder
        using (var game = TestGame.WithoutBoot(new FileStore(_folder.Path)))
        {
            Assert.Equal(32, game.LoadSave().LevelData.globalLevelIndex);
        }

        Assert.Contains("""globalLevelIndex\":32""", File.ReadAllText(SavePath + ".last"));
    }

    [Fact]
    public void FailedSavesAreReportedOnceAndRetried()
    {
        using var game = TestGame.Start(store: new FileStore(_folder.Path));
        var store = game.Host.Options.Store;
        store.Flush();
        var obstacle = Directory.CreateDirectory(SavePath + ".new");
        SaveDiamonds(1);
        game.Tap("OK");
        game.Wait(1);
        SaveDiamonds(777);
        Assert.DoesNotContain(SaveFailureNotice.Header, game.VisibleTexts);

        obstacle.Delete();
        game.Wait(6);
        Assert.True(SpinWait.SpinUntil(() => !store.HasFailedWrites, TimeSpan.FromSeconds(20)));
        Assert.Contains("""Diamond\":777""", File.ReadAllText(SavePath));

        void SaveDiamonds(float amount)
        {
            game.PlayerData.Diamond = amount;
            DataManager.Instance.Save();
            Assert.False(store.Flush());
            game.Wait(1);
        }
    }

    [Theory]
    [InlineData("LevelData", "CurrentLevelIndex", "-1", "0")]
    [InlineData("LevelData", "timelineIndex", "2147483647", "10000")]
    [InlineData("PlayerData", "AddPeopleLevel", "100000", "100")]
    [InlineData("PlayerData", "ShotCount", "100000", "3")]
    [InlineData("PlayerData", "money", "\"NaN\"", "0")]
    [InlineData("PlayerData", "money", "\"word\"", "77")] // from the backup
    [InlineData("PlayerData", "money", "1E+30", "1E+30")]
    [InlineData("LevelData", "globalLevelIndex", "5000000", "5000000")]
    [InlineData("PlayerData", "IdleUpgradeTokenLastUsedToLevelIndex", "-1", "-1")]
    public void OnlyImpossibleValuesAreRepairedAndLogged(string section, string field, string stored, string expected)
    {
        var document = JObject.Parse("""{"PlayerData":{"Diamond":5},"LevelData":{"BattleIndex":4}}""");
        document[section]![field] = JToken.Parse(stored);
        using var game = TestGame.WithoutBoot(TestGame.StoreWith(document.ToString(), backup: """{"PlayerData":{"money":77},"LevelData":{"eraIndex":0}}"""));
        var save = game.LoadSave();
        Assert.Equal(expected, JObject.Parse(SavedGameJson.Write(save))[section]![field]!.ToString());
        Assert.Equal((5, 4), (save.PlayerData.Diamond, save.LevelData.BattleIndex));
        Assert.Equal(stored != expected, game.LogLines.Exists(line => line.StartsWith(RepairLog.Prefix) && line.Contains(field, StringComparison.OrdinalIgnoreCase)));
    }

    [Theory]
    [InlineData("0")]
    [InlineData("-8")]
    [InlineData("1e-9")]
    [InlineData("1e39")]
    [InlineData("\"NaN\"")]
    public void AnImpossibleRemoteSpeedLeavesTheBuiltInOne(string speed)
    {
        using var game = TestGame.WithoutBoot();
        var settings = PlayerMovementSettings.Current;
        float builtIn = settings.data.playerSpeed;
        RemoteConfig.Init(JObject.FromObject(new { tag = "", data = new { keys = new[] { settings.key }, values = new[] { $"{{\"playerSpeed\":{speed}}}" } } }).ToString());
        settings.Init();
        Assert.Equal(builtIn, settings.data.playerSpeed);
        Assert.Single(game.LogLines, line => line.Contains("playerSpeed"));
    }

    [Fact]
    public void ANewGameAndTheBuiltInRemoteValuesNeedNoRepair()
    {
        using var game = TestGame.Start();
        game.Restart();
        foreach (var (key, record) in RemoteConfig.BuiltInValues.Where(pair => pair.Value is not (string or ValueType)))
        {
            ValueRepair.RepairRemote(record, record, new RepairLog(key));
        }

        Assert.DoesNotContain(game.LogLines, line => line.StartsWith(RepairLog.Prefix));
    }

    [Theory]
    [InlineData("ann:secret@service.example", "")]
    [InlineData("http://ann:secret@service.example", "")]
    [InlineData("https://ann:secret@service.example", "https://service.example")]
    [InlineData("https://ann:secret/@x@service.example", "https://service.example")]
    public void APasswordInAHostIsNeverLogged(string host, string expected)
    {
        var store = new MemoryStore();
        store.Write(ServiceSettings.FileName, new JObject { ["Host"] = host }.ToString());
        using var game = TestGame.WithoutBoot(store);
        Assert.Equal(expected, ServiceSettings.Current.Host);
        Assert.DoesNotContain(game.LogLines, line => line.Contains("secret"));
    }

    private static TestGame StartWithCloud(MemoryStore store, string document)
    {
        store.Write(ServiceSettings.FileName, """{"Host":"https://service.example"}""");
        var web = new FakeWeb(request => request.RequestUri!.AbsolutePath switch
        {
            "/v3/open" => """{"user_id":"7","internal_config":{"storage_remote_enabled":true}}""",
            "/v3/storage/download" => new JObject { ["version"] = 99, ["storage_data"] = document }.ToString(),
            _ => "[]",
        });
        var game = TestGame.WithoutBoot(store, web: web);
        var start = game.Host.Run(Ombrelux.Init().StartUp());
        FakeWeb.StepUntil(game.Host, () => start.IsDone);
        return game;
    }

    private void SaveLevels(params int[] levels)
    {
        using var game = TestGame.WithoutBoot(new FileStore(_folder.Path));
        var save = game.LoadSave();
        foreach (int level in levels)
        {
            save.LevelData.globalLevelIndex = level;
            DataManager.Instance.Save();
            game.Host.Options.Store.Flush();
        }
    }
}

using System.Diagnostics;
using Engine;
using Engine.Tests;
using Game.App;
using Game.Data;
using Game.Integration;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Data;

public sealed class SavedGameTests
{
    [Theory]
    [InlineData("new_game")]
    [InlineData("rich_game")]
    public void SavesOfReleasedVersionsRoundTripUnchanged(string name)
    {
        string document = TestGame.SampleSave(name);
        using var game = TestGame.WithoutBoot();

        // Read without the repairs: the rich sample has random values, which sections may find impossible.
        var save = new VaskDB();
        SavedGameJson.Populate(save, document);
        Assert.StartsWith(document[..^1], SavedGameJson.Write(save)); // sections of newer features follow
    }

    [Fact]
    public void ANewGameMatchesTheReferenceSave()
    {
        using var game = TestGame.WithoutBoot();
        Assert.StartsWith(TestGame.SampleSave("new_game")[..^1], SavedGameJson.Write(game.LoadSave()));
        Assert.Equal(1, Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0));
    }

    [Fact]
    public void UnknownAndMissingFieldsDoNotAffectTheRestOfTheSave()
    {
        using var game = TestGame.WithoutBoot(TestGame.StoreWith(
            """
            {"LevelData":{"eraIndex":3,"datakey":"x"},"AdData":null,"HeroesData":{"ItemInventory":null},"Future":{"a":[1]},
            "playerdata":{"money":7,"ChampionCurrencies":{"Moonstone":5,"Coin":2.5,"TutorialData":null}},
            "ChampionsData":{"UnlockedSlotCount":2},"AppUsageData":{"sendRevenueEvents":["a",null,"b"]}}
            """));
        var save = game.LoadSave();
        Assert.Equal((3, 1), (save.LevelData.eraIndex, save.LevelData.displayLevelIndex));
        Assert.True(save.AdData.isAdsEnabled);
        Assert.Empty(save.HeroesData.ItemInventory);
        Assert.Equal((7, 3), (save.PlayerData.money, save.PlayerData.BattleTicket));
        Assert.Equal(2.5f, Assert.Single(save.PlayerData.ChampionCurrencies).Value);
        Assert.Equal([true, true, false], save.ChampionsData.SlotStates.Values);
        Assert.Equal(["a", "b"], save.AppUsageData.sendRevenueEvents);
        Assert.Single(game.LogLines, line => line.Contains("Moonstone"));
    }

    [Theory]
    [InlineData("0001-01-01T00:00:00+14:00", "0001-01-01T02:00:00+02:00")]
    [InlineData("2026-07-01T10:00:00.5Z", "2026-07-01T10:00:00.5Z")]
    [InlineData("2026-07-01T10:00:00", "2026-07-01T10:00:00")]
    [InlineData("2026-07-01T10:00:00-05:00", "2026-07-01T17:00:00+02:00")]
    public void DatesKeepTheirKindAndFollowTheClocksZone(string written, string expected)
    {
        var clock = new FakeTimeProvider(TestGame.StartTime);
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(2), null, null));
        using var game = TestGame.WithoutBoot(clock: clock);
        var save = new VaskDB();
        SavedGameJson.Populate(save, $$$"""{"AppUsageData":{"firstInstallTime":"{{{written}}}"}}""");
        Assert.Contains($"\"firstInstallTime\":\"{expected}\"", SavedGameJson.Write(save));
    }

    [Theory]
    [InlineData("", 0, "0.0")]
    [InlineData("Zoë \"\\/\n\u2028 \ud83d\ude00", 1e10f, "1E+10")]
    [InlineData("null", float.NaN, "\"NaN\"")]
    [InlineData("2026-07-01T10:00:00Z", float.NegativeInfinity, "\"-Infinity\"")]
    public void UnusualStringsAndNumbersRoundTrip(string text, float number, string written)
    {
        using var game = TestGame.WithoutBoot();
        var save = new VaskDB { PlayerData = { money = number }, PlayerProfilePersistentData = { NewUnlockedPlayerAvatars = [new() { id = text }] } };
        string document = SavedGameJson.Write(save);
        Assert.Contains($"\"money\":{written},", document);
        var read = new VaskDB();
        SavedGameJson.Populate(read, document);
        Assert.Equal((text, number), (read.PlayerProfilePersistentData.NewUnlockedPlayerAvatars[0].id, read.PlayerData.money));
    }

    [Fact]
    public void SaveWritesOnlyAfterAChangeAndSurvivesARestart()
    {
        var store = new CountingStore();
        using (var game = TestGame.WithoutBoot(store))
        {
            var save = game.LoadSave();
            int writes = store.Writes;
            DataManager.Instance.Save();
            game.Wait(65);
            Assert.Equal(writes, store.Writes);

            save.PlayerData.money = 120;
            game.Wait(31); // the periodic save
            Assert.Equal(writes + 1, store.Writes);

            Ombrelux.Init();
            game.Host.Step();
            save.PlayerData.money = 130;
            Desktop.ChangeFocus(false);
        }

        using var next = TestGame.WithoutBoot(store);
        Assert.Equal(130, next.LoadSave().PlayerData.money);
        Assert.Contains("\"money\":130.0", Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""));
    }

    [Fact]
    public void ARestoredBackupIsNotReplacedBeforeTheRestartThatLoadsIt()
    {
        var store = new MemoryStore();
        using (var game = TestGame.WithoutBoot(store))
        {
            var player = game.LoadSave().PlayerData;
            DataManager.Instance.TestRecoverAll(); // without a backup it does nothing
            player.money = 10;
            DataManager.Instance.Save();
            DataManager.Instance.PerformBackup();
            player.money = 20;
            DataManager.Instance.Save();
            DataManager.Instance.TestRecoverAll();
            player.money = 30;
            DataManager.Instance.Save();
        }

        using var next = TestGame.WithoutBoot(store);
        Assert.Equal(10, next.LoadSave().PlayerData.money);
    }

    [Fact]
    public void WritingALargeSaveTakesUnderFiveMilliseconds()
    {
        using var folder = new TemporaryFolder();
        using var game = TestGame.WithoutBoot(new FileStore(folder.Path));
        var save = game.LoadSave();
        SavedGameJson.Populate(save, TestGame.SampleSave("rich_game"));

        // Takes the best time, because JIT compilation and other processes slow down single attempts.
        var best = TimeSpan.MaxValue;
        long begin = Stopwatch.GetTimestamp();
        for (int i = 0; best.TotalMilliseconds >= 5 && Stopwatch.GetElapsedTime(begin).TotalSeconds < 10; i++)
        {
            save.PlayerData.money = i;
            long start = Stopwatch.GetTimestamp();
            DataManager.Instance.Save();
            var taken = Stopwatch.GetElapsedTime(start);
            best = taken < best ? taken : best;
        }

        Assert.InRange(best.TotalMilliseconds, 0, 5);
    }

    [Fact]
    public void AFailedMigrationIsRolledBackAndRetried()
    {
        using var game = TestGame.WithoutBoot();
        Preferences.Set(DataManager.APP_VERSION_KEY, "0.9");
        var failing = new OldSection { Value = 1, IsFailing = true };
        var other = new EnergyData();
        Assert.False(DataManager.Migrate([failing, other]));
        Assert.Equal(1, failing.Value);
        Assert.True(other.IsEnergyMigratedToUtc);

        Preferences.Set(DataManager.APP_VERSION_KEY, "1.0.0");
        failing.IsFailing = false;
        Assert.True(DataManager.Migrate([failing, other]));
        Assert.Equal(new Version(0, 9), failing.From);
    }

    [Fact]
    [Trait("Speed", "Slow")]
    public void KillingTheProcessNeverCorruptsOrLosesASave()
    {
        using var folder = new TemporaryFolder();
        string document = Path.Combine(AppContext.BaseDirectory, "Data", "Documents", "rich_game.json");
        Assert.Equal("", Saver.KillTest.Run(folder.Path, document, count: 10, seed: Environment.TickCount));
    }

    private sealed class OldSection : SaveableData
    {
        public int Value;
        public bool IsFailing;

        public override string DataKey => "old";

        internal Version? From { get; private set; }

        public override void Migrate(Version pastVersion)
        {
            From = pastVersion;
            Value = 2;
            if (IsFailing)
            {
                throw new InvalidOperationException("half done");
            }
        }
    }

    private sealed class CountingStore : IStore
    {
        private readonly MemoryStore _store = new();

        public int Writes { get; private set; }

        public string? Read(string name) => _store.Read(name);

        public string? ReadPrevious(string name) => _store.ReadPrevious(name);

        public void Write(string name, string text)
        {
            Writes++;
            _store.Write(name, text);
        }

        public void Delete(string name) => _store.Delete(name);

        public void Quarantine(string name) => _store.Quarantine(name);

        public bool Flush() => true;
    }
}

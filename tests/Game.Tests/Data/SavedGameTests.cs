using System.Diagnostics;
using Engine;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests;

public sealed class SavedGameTests
{
    [Theory]
    [InlineData("new_game")]
    [InlineData("rich_game")]
    public void DocumentsOfReleasedVersionsAreWrittenBackAsTheyWere(string name)
    {
        string document = DataRun.Document(name);
        using var run = new DataRun(DataRun.StoreWith(document));
        var game = run.Load();
        Assert.Equal(document, SavedGameJson.Write(game));
        Assert.Equal(5, Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0));
    }

    [Fact]
    public void ANewGameHasTheFormOfTheFirstDay()
    {
        using var run = new DataRun();
        Assert.Equal(DataRun.Document("new_game"), SavedGameJson.Write(run.Load()));
        Assert.Equal(1, Preferences.Get(OmbreluxConstants.STORAGE_VERSION, 0));
    }

    [Fact]
    public void OldUnknownAndMissingPartsCostNothingElse()
    {
        using var run = new DataRun(DataRun.StoreWith(
            """
            {"LevelData":{"eraIndex":3,"datakey":"x"},"AdData":null,"HeroesData":{"ItemInventory":null},"Future":{"a":[1]},
            "playerdata":{"money":7,"ChampionCurrencies":{"Moonstone":5,"Coin":2.5,"TutorialData":null}},
            "ChampionsData":{"UnlockedSlotCount":2},"AppUsageData":{"sendRevenueEvents":["a",null,"b"]}}
            """));
        var game = run.Load();
        Assert.Equal((3, 1), (game.LevelData.eraIndex, game.LevelData.displayLevelIndex));
        Assert.True(game.AdData.isAdsEnabled);
        Assert.Empty(game.HeroesData.ItemInventory);
        Assert.Equal((7, 3), (game.PlayerData.money, game.PlayerData.BattleTicket));
        Assert.Equal(2.5f, Assert.Single(game.PlayerData.ChampionCurrencies).Value);
        Assert.Equal([true, true, false], game.ChampionsData.SlotStates.Values);
        Assert.Equal(["a", "b"], game.AppUsageData.sendRevenueEvents);
        Assert.Single(run.Lines, line => line.Contains("Moonstone"));
    }

    [Theory]
    [InlineData("0001-01-01T00:00:00+14:00", "0001-01-01T02:00:00+02:00")]
    [InlineData("2026-07-01T10:00:00.5Z", "2026-07-01T10:00:00.5Z")]
    [InlineData("2026-07-01T10:00:00", "2026-07-01T10:00:00")]
    [InlineData("2026-07-01T10:00:00-05:00", "2026-07-01T17:00:00+02:00")]
    public void DatesKeepTheirKindAndFollowTheClocksZone(string written, string expected)
    {
        var clock = new FakeTimeProvider(DataRun.Start);
        clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(2), null, null));
        using var run = new DataRun(clock: clock);
        var game = new VaskDB();
        SavedGameJson.Fill(game, $$$"""{"AppUsageData":{"firstInstallTime":"{{{written}}}"}}""");
        Assert.Contains($"\"firstInstallTime\":\"{expected}\"", SavedGameJson.Write(game));
    }

    [Theory]
    [InlineData("", 0, "0.0")]
    [InlineData("Zoë \"\\/\n\u2028 \ud83d\ude00", 1e10f, "1E+10")]
    [InlineData("null", float.NaN, "\"NaN\"")]
    [InlineData("2026-07-01T10:00:00Z", float.NegativeInfinity, "\"-Infinity\"")]
    public void OddTextsAndNumbersComeBack(string text, float number, string written)
    {
        using var run = new DataRun();
        var game = new VaskDB { PlayerData = { money = number }, PlayerProfilePersistentData = { NewUnlockedPlayerAvatars = [new() { id = text }] } };
        string document = SavedGameJson.Write(game);
        Assert.Contains($"\"money\":{written},", document);
        var read = VaskDB.Read(document);
        Assert.Equal((text, number), (read.PlayerProfilePersistentData.NewUnlockedPlayerAvatars[0].id, read.PlayerData.money));
    }

    [Fact]
    public void OnlyWhatChangedIsWrittenAndTheRestartHasIt()
    {
        var store = new CountingStore();
        using (var run = new DataRun(store))
        {
            var game = run.Load();
            int writes = store.Writes;
            DataManager.Instance.Save();
            run.Host.Run(65);
            Assert.Equal(writes, store.Writes);

            game.PlayerData.money = 120;
            run.Host.Run(31); // the periodic save
            Assert.Equal(writes + 1, store.Writes);

            Ombrelux.Init();
            run.Host.Step();
            game.PlayerData.money = 130;
            Desktop.FocusChanged!.Invoke(false);
        }

        using var next = new DataRun(store);
        Assert.Equal(130, next.Load().PlayerData.money);
        Assert.Contains("\"money\":130.0", Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""));
    }

    [Fact]
    public void SavingARichGameStaysBelowFiveMilliseconds()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            using var run = new DataRun(new FileStore(folder));
            var game = run.Load();
            SavedGameJson.Fill(game, DataRun.Document("rich_game"));

            // The first ones pay for compiling, and other programs share the machine.
            var best = TimeSpan.MaxValue;
            long begin = Stopwatch.GetTimestamp();
            for (int i = 0; best.TotalMilliseconds >= 5 && Stopwatch.GetElapsedTime(begin).TotalSeconds < 10; i++)
            {
                game.PlayerData.money = i;
                long start = Stopwatch.GetTimestamp();
                DataManager.Instance.Save();
                var taken = Stopwatch.GetElapsedTime(start);
                best = taken < best ? taken : best;
            }

            Assert.InRange(best.TotalMilliseconds, 0, 5);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AFailedMigrationIsTriedAgainAlone()
    {
        using var run = new DataRun();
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
    public void NoKillCostsASavedGame()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        string document = Path.Combine(AppContext.BaseDirectory, "Data", "Documents", "rich_game.json");
        try
        {
            Assert.Equal("", Saver.KillTest.Run(folder, document, count: 10, seed: Environment.TickCount));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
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

        public void SetAside(string name) => _store.SetAside(name);

        public bool Finish() => true;
    }
}

/*
 * Feeds randomly damaged saved games, preference files, remote records and server answers to the
 * game's data layer and checks that it still starts with acceptable values. Damage does the
 * breaking from a fixed seed in each test, so a failing round can be repeated. DataRun supplies a
 * fresh host per round, and its log lines show whether the damage was noticed. Damage that leaves
 * a readable text is a valid outcome too, so several checks depend on what was logged.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

/// <summary>Whatever is broken outside: the game starts, keeps the best it had and says once what was wrong.</summary>
public sealed class DamageTests
{
    private const int Documents = 400;
    private const int Records = 400;
    private const int Answers = 200;

    [Fact]
    public void ADamagedSavedGameGivesWayToItsBackup()
    {
        string good = DataRun.Document("new_game").Replace("\"money\":0.0", "\"money\":77.0");
        // The two amounts identify the source: 77 can only come from the backup, 99 from the newer
        // document. Both replacements need the exact text "money":0.0 in the document, otherwise
        // the two would be equal.
        string newer = DataRun.Document("new_game").Replace("\"money\":0.0", "\"money\":99.0");
        var damage = new Damage(seed: 1);
        for (int i = 0; i < Documents; i++)
        {
            string bad = damage.Of(newer);
            // StoreWith opens and disposes a run of its own before this one is created, so the two
            // hosts don't overlap.
            using var run = new DataRun(DataRun.StoreWith(bad, backup: good));
            var game = run.Load();
            int faults = run.Lines.Count(line => line.Contains("can't be parsed"));
            // Some damage still parses, for example a changed digit, and then no amount can be
            // expected. When parsing fails, the broken text must be kept under its own key, the
            // backup must stay as it was, and regular backups must be off so that they can't
            // replace it.
            if (faults > 0)
            {
                Assert.True(faults == 1 && game.PlayerData.money == 77, $"{i}: {bad}");
                Assert.Equal(bad, Preferences.Get(DataManager.DAMAGED_STORAGE_KEY, ""));
                Assert.Equal(good, Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""));
                Assert.False(DataManager.IsSafeToRegularBackup());
            }

            Assert.All(game.GetSaveableDatas(), Assert.NotNull);
            DataManager.Instance.Save();
        }
    }

    [Fact]
    public void ADamagedFileGivesWayToTheOneBefore()
    {
        var damage = new Damage(seed: 2);
        string folder = Directory.CreateTempSubdirectory().FullName;
        string path = Path.Combine(folder, "preferences.json");
        try
        {
            for (int i = 1; i < 100; i++)
            {
                // Two versions reach the folder in each round, for i = 1 step 2 and then step 3.
                // Finish stands between them so that the first write is complete before the second
                // begins.
                using (new DataRun(new FileStore(folder)))
                {
                    Preferences.Set("step", i * 2);
                    Preferences.Flush();
                    Host.Current.Options.Store.Finish();
                    Preferences.Set("step", i * 2 + 1);
                    Preferences.Set("text", new string('x', 300));
                    Preferences.Flush();
                }

                // Only the newest file is damaged; the version before it has to be found elsewhere
                // in the folder.
                File.WriteAllBytes(path, damage.Of(File.ReadAllBytes(path)));
                using var next = new DataRun(new FileStore(folder));

                // A file whose sum can't be found is read if it is whole.
                int expected = next.Lines.Count == 0 ? i * 2 + 1 : i * 2;
                Assert.Equal(expected, Preferences.Get("step", 0));
                Assert.True(next.Lines.Count <= 1);

                // The next write may not cost the good one.
                Preferences.Set("other", i);
                Preferences.Flush();
                next.Host.Options.Store.Finish();
                // With the main file gone, the read has to come from the version before. It must
                // hold the step that was just recovered, which shows that writing "other" did not
                // push the damaged file into its place.
                File.Delete(path);
                Assert.Contains($"\"step\":\"{expected}\"", new FileStore(folder).Read("preferences.json"));
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void ADamagedRemoteRecordLeavesTheTable()
    {
        string prices = """{"UseNewPopup":true,"EnergyRWDailyLimit":3,"DailyEnergyFromRW":7,"EnergyDailyDiamondPrice":[10],"DailyEnergyFromDiamond":[1]}""";
        string unlocks = """{"UnlockNavigationPanelLevels":[{"NavigationStateName":"Pets","TimeLineEra":{"Timeline":1,"Era":1,"Level":1}}]}""";
        var damage = new Damage(seed: 3);
        for (int i = 0; i < Records; i++)
        {
            using var run = new DataRun();
            // Damage is applied twice, to single values and then to the whole configuration, so
            // either layer may fail. This comes before StartEconomy so that the managers start
            // with these values.
            RemoteConfig.Init(damage.Of(Configuration(
                ("energy_popup_config", damage.Of(prices)), ("feature_unlock_config", damage.Of(unlocks)), ("energy_cooldown_in_seconds", damage.Of("300")))));
            var game = run.StartEconomy();
            // "300" has no brace or colon, so five of the eight kinds of damage turn it into "00".
            // A cooldown of 0 must not get through, and the upper bound rules out infinity.
            Assert.InRange(EnergyManager.Instance.EnergyController.EnergyIncrementCooldownInSeconds, 1, float.MaxValue);
            Assert.False(FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Home));
            game.LevelData.eraIndex = 5;
            EnergyManager.Instance.EnergyPurchasePopupController!.GetDiamondAmount();
            run.Host.Run(1.1f);
            // The popup record is used above and the host then runs for another 1.1 seconds, but
            // the complaint may not be repeated.
            Assert.True(run.Lines.Count(line => line.Contains("energy_popup_config is corrupt")) <= 1);
        }
    }

    [Fact]
    public void ADamagedAnswerNeitherStopsTheStartNorCostsTheGame()
    {
        string own = DataRun.Document("new_game").Replace("\"money\":0.0", "\"money\":77.0");
        string open = new JObject
        {
            ["user_id"] = "7",
            ["internal_config"] = new JObject { ["storage_remote_enabled"] = true },
            ["remote_config_json"] = Configuration(("max_energy", "20")),
        }.ToString();
        var damage = new Damage(seed: 4);
        for (int i = 0; i < Answers; i++)
        {
            var store = DataRun.StoreWith(own);
            store.Write(ServiceSettings.FileName, """{"Host":"https://service.example"}""");
            // Version 9 is higher than the 5 that StoreWith records for the local game. The saved
            // game inside is damaged in every round, whereas the answer around it is damaged only
            // in odd rounds; even rounds thus get as far as the inner text.
            string copy = new JObject { ["version"] = 9, ["storage_data"] = damage.Of(own.Replace("77.0", "99.0")) }.ToString();
            var web = new FakeWeb(request => request.RequestUri!.AbsolutePath switch
            {
                "/v3/open" => i % 2 == 0 ? open : damage.Of(open),
                "/v3/storage/download" => i % 2 == 0 ? copy : damage.Of(copy),
                _ => damage.Of("""[{"id":1,"message":"m","payload":[{"key":"PlayerData/money","value":5}],"button_name":"b"}]"""),
            });
            using var run = new DataRun(store, web: web);
            var start = run.Host.Run(Ombrelux.Init().StartUp());
            // The start has to be done before Load, so that the answers are in when the saved game
            // is read.
            FakeWeb.Settle(run.Host, () => start.IsDone);
            var game = run.Load();
            OmbreluxStorageManager.GetInstance().Collectibles.ReceiveCollectibleResponse();
            // The copy or the gift may raise the amount, but the player's own 77 is the floor.
            Assert.True(game.PlayerData.money >= 77, $"{i}: {game.PlayerData.money}");
        }
    }

    /// <summary>
    /// Keys and values are two parallel arrays matched by index. Values are strings, so a record
    /// that is itself JSON is escaped once more.
    /// </summary>
    private static string Configuration(params (string Key, string Value)[] values) => new JObject
    {
        ["tag"] = "A",
        ["data"] = new JObject { ["keys"] = new JArray(values.Select(pair => pair.Key)), ["values"] = new JArray(values.Select(pair => pair.Value)) },
    }.ToString();

    /// <summary>Breaks texts in the ways that texts break.</summary>
    private sealed class Damage(int seed)
    {
        private readonly Random _random = new(seed);

        public string Of(string text)
        {
            // The place is drawn even for kinds that don't use it. Another draw or another kind
            // would change all later damage under the same seed. The text may not be empty, since
            // most kinds index or slice it.
            int place = _random.Next(text.Length);
            return _random.Next(8) switch
            {
                0 => text[..place],
                1 => text[..place] + (char)(text[place] ^ 1 << _random.Next(7)) + text[(place + 1)..],
                2 => Replace(text, "{", "null"),
                3 => Replace(text, ":", ":\"word\",\"x\":"),
                4 => Replace(text, ":", ":9e999,\"x\":"),
                5 => Replace(text, ":", ":99999999999999999999999,\"x\":"),
                6 => Replace(text, ":", ":" + new string('[', 5000)),
                _ => text.Insert(place, "\0\"}]"),
            };
        }

        /// <summary>
        /// May change the caller's array in place, and returns that same array unless it cuts it
        /// short. A cut at place 0 gives an empty file.
        /// </summary>
        public byte[] Of(byte[] bytes)
        {
            int place = _random.Next(bytes.Length);
            if (_random.Next(3) == 0)
            {
                return bytes[..place];
            }

            bytes[place] ^= (byte)(1 << _random.Next(8));
            return bytes;
        }

        /// <summary>One of the places where it occurs, chosen by chance.</summary>
        private string Replace(string text, string old, string by)
        {
            // The search runs from a random start to the end without wrapping round. If nothing
            // follows the start, the first character is dropped instead, so the text is damaged in
            // any case.
            int place = text.IndexOf(old, _random.Next(text.Length), StringComparison.Ordinal);
            return place < 0 ? text[1..] : text[..place] + by + text[(place + old.Length)..];
        }
    }
}

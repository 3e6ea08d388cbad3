/*
 * Feeds damaged saves, preference files, remote records and server responses to the game, one new
 * game per round. Distinct marker values, such as money 77 and 99 or an even and an odd step,
 * reveal which copy was used in the end. Each test has a Corruptor with a fixed seed, so a failure
 * can be repeated. The assertions accept more than one outcome, since some damage leaves the input
 * readable.
 */
using Engine;
using Engine.Tests;
using Game.Data;
using Game.Integration;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

/// <summary>Fuzz tests: with corrupt input the game still starts, keeps its last good data and logs the error once.</summary>
public sealed class CorruptionTests
{
    private const int Documents = 400;
    private const int Records = 400;
    private const int Responses = 200;

    [Fact]
    public void ACorruptSaveFallsBackToItsBackup()
    {
        // The markers tell the copies apart: 77 can come only from the backup and 99 only from the
        // newer save.
        string good = TestGame.SampleSave("new_game").Replace("\"money\":0.0", "\"money\":77.0");
        string newer = TestGame.SampleSave("new_game").Replace("\"money\":0.0", "\"money\":99.0");
        var corruptor = new Corruptor(seed: 1);
        for (int i = 0; i < Documents; i++)
        {
            string bad = corruptor.Corrupt(newer);
            using var game = TestGame.WithoutBoot(TestGame.StoreWith(bad, backup: good));
            var save = game.LoadSave();
            if (game.LogLines.Exists(static line => line.StartsWith("Repaired the saved game")))
            {
                // Of a document that is still JSON, only the unreadable values come from the backup.
                bool isJson = Record.Exception(() => JObject.Parse(bad)) == null;
                Assert.True(save.PlayerData.money == 77 || (isJson && save.PlayerData.money == 99), $"{i}, money {save.PlayerData.money}: {bad}");
                // After a repair the damaged text is kept unchanged under its own key, and the
                // backup still holds the good save. Regular backups stay refused, since one could
                // replace that good copy.
                Assert.Equal(bad, Preferences.Get(DataManager.DAMAGED_STORAGE_KEY, ""));
                Assert.Equal(good, Preferences.Get(DataManager.OMBRELUX_STORAGE_BACKUP_KEY, ""));
                Assert.False(DataManager.IsSafeToRegularBackup());
            }

            // Checked in every round, also where no repair was reported, because damage may go
            // unnoticed and still must not leave a null section.
            Assert.All(save.GetSaveableDatas(), Assert.NotNull);
            DataManager.Instance.Save();
        }
    }

    [Fact]
    public void ACorruptPreferencesFileFallsBackToThePreviousVersion()
    {
        var corruptor = new Corruptor(seed: 2);
        using var folder = new TemporaryFolder();
        string path = folder.PathOf("preferences.json");
        for (int i = 1; i < 100; i++)
        {
            using (TestGame.WithoutBoot(new FileStore(folder.Path)))
            {
                Preferences.Set("step", i * 2);
                Preferences.Flush();
                // Flushing the store here brings the even step to disk as a version of its own, so
                // the odd one that follows has a predecessor to fall back to.
                Host.Current.Options.Store.Flush();
                Preferences.Set("step", i * 2 + 1);
                Preferences.Set("text", new string('x', 300));
                Preferences.Flush();
            }

            File.WriteAllBytes(path, corruptor.Corrupt(File.ReadAllBytes(path)));
            using var next = TestGame.WithoutBoot(new FileStore(folder.Path));

            // A file without a recognizable checksum is accepted if it parses.
            int expected = next.LogLines.Count == 0 ? i * 2 + 1 : i * 2;
            // For i = 3 the versions hold 6 and 7. An empty log means the damaged file was
            // accepted, so 7 is expected; a logged line means the fall back to 6.
            Assert.Equal(expected, Preferences.Get("step", 0));
            Assert.True(next.LogLines.Count <= 1);

            // The next write must not overwrite the last good version.
            Preferences.Set("other", i);
            Preferences.Flush();
            next.Host.Options.Store.Flush();
            // With the main file gone, a new store has to read the previous version. It must hold
            // the step seen above, which shows that the write did not push the damaged file into
            // its place.
            File.Delete(path);
            Assert.Contains($"\"step\":\"{expected}\"", new FileStore(folder.Path).Read("preferences.json"));
        }
    }

    [Fact]
    public void ACorruptRemoteRecordFallsBackToTheLocalTable()
    {
        string prices = """{"UseNewPopup":true,"EnergyRWDailyLimit":3,"DailyEnergyFromRW":7,"EnergyDailyDiamondPrice":[10],"DailyEnergyFromDiamond":[1]}""";
        string unlocks = """{"UnlockNavigationPanelLevels":[{"NavigationStateName":"Pets","TimeLineEra":{"Timeline":1,"Era":1,"Level":1}}]}""";
        var corruptor = new Corruptor(seed: 3);
        for (int i = 0; i < Records; i++)
        {
            using var game = TestGame.WithoutBoot();
            // Damages each value and then the whole record, so errors occur both inside a value's
            // JSON and in the structure around it.
            RemoteConfig.Init(corruptor.Corrupt(Configuration(
                ("energy_popup_config", corruptor.Corrupt(prices)), ("feature_unlock_config", corruptor.Corrupt(unlocks)),
                ("energy_cooldown_in_seconds", corruptor.Corrupt("300")))));
            var save = game.StartEconomy();
            // "300" has no brace or colon, so several kinds of damage merely drop its first
            // character. That leaves "00", and a cooldown of zero must not get through.
            Assert.InRange(EnergyManager.Instance.EnergyController.EnergyIncrementCooldownInSeconds, 1, float.MaxValue);
            // Home must stay reachable whatever the unlock table says, or the player could not
            // navigate at all.
            Assert.False(FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Home));
            save.LevelData.eraIndex = 5;
            // Only has to return without throwing, although the price lists hold at most a few
            // readable entries.
            EnergyManager.Instance.EnergyPurchasePopupController!.GetDiamondAmount();
            game.Wait(1.1f);
            // The game has run for over a second by now, so an error reported anew on each read
            // would show up here.
            Assert.True(game.LogLines.Count(line => line.Contains("energy_popup_config is corrupt")) <= 1);
        }
    }

    [Fact]
    public void ACorruptResponseNeitherBlocksStartupNorLosesTheSave()
    {
        string own = TestGame.SampleSave("new_game").Replace("\"money\":0.0", "\"money\":77.0");
        string open = new JObject
        {
            ["user_id"] = "7",
            ["internal_config"] = new JObject { ["storage_remote_enabled"] = true },
            ["remote_config_json"] = Configuration(("max_energy", "20")),
        }.ToString();
        var corruptor = new Corruptor(seed: 4);
        for (int i = 0; i < Responses; i++)
        {
            var store = TestGame.StoreWith(own);
            store.Write(ServiceSettings.FileName, """{"Host":"https://service.example"}""");
            // Even in the rounds with intact responses, the save inside the copy is damaged; only
            // its envelope can be read.
            string copy = new JObject { ["version"] = 9, ["storage_data"] = corruptor.Corrupt(own.Replace("77.0", "99.0")) }.ToString();
            // Even rounds answer the first two paths intact and odd rounds damage them. Other
            // paths get a damaged message list in every round.
            var web = new FakeWeb(request => request.RequestUri!.AbsolutePath switch
            {
                "/v3/open" => i % 2 == 0 ? open : corruptor.Corrupt(open),
                "/v3/storage/download" => i % 2 == 0 ? copy : corruptor.Corrupt(copy),
                _ => corruptor.Corrupt("""[{"id":1,"message":"m","payload":[{"key":"PlayerData/money","value":5}],"button_name":"b"}]"""),
            });
            using var game = TestGame.WithoutBoot(store, web: web);
            var start = game.Host.Run(Ombrelux.Init().StartUp());
            // Startup waits for web responses, so frames are stepped until it has finished.
            FakeWeb.StepUntil(game.Host, () => start.IsDone);
            var save = game.LoadSave();
            OmbreluxStorageManager.GetInstance().Collectibles.ReceiveCollectibleResponse();
            // The local save has 77 and the remote copy 99, and a message may add money. Anything
            // below 77 would mean that local progress was lost.
            Assert.True(save.PlayerData.money >= 77, $"{i}: {save.PlayerData.money}");
        }
    }

    /// <summary>
    /// Keys and values are parallel arrays matched by index. The values are strings, so JSON in
    /// them is escaped once more.
    /// </summary>
    private static string Configuration(params (string Key, string Value)[] values) => new JObject
    {
        ["tag"] = "A",
        ["data"] = new JObject { ["keys"] = new JArray(values.Select(pair => pair.Key)), ["values"] = new JArray(values.Select(pair => pair.Value)) },
    }.ToString();

    /// <summary>Applies random truncation, bit flips and invalid JSON values.</summary>
    private sealed class Corruptor(int seed)
    {
        /// <summary>
        /// The same seed repeats the same sequence of damage. An extra Corrupt call shifts the
        /// draws of all calls after it.
        /// </summary>
        private readonly Random _random = new(seed);

        /// <summary>
        /// The text must not be empty, since a bit flip reads the character at the chosen index.
        /// </summary>
        public string Corrupt(string text)
        {
            int index = _random.Next(text.Length);
            // Some cases leave valid JSON with a wrong value: {"a":1} can become
            // {"a":"word","x":1}, where the old value moves to a new key. Others overflow number
            // types, nest 5000 deep or break the syntax. The shift binds tighter than the XOR, so
            // one of the low seven bits is flipped.
            return _random.Next(8) switch
            {
                0 => text[..index],
                1 => text[..index] + (char)(text[index] ^ 1 << _random.Next(7)) + text[(index + 1)..],
                2 => Replace(text, "{", "null"),
                3 => Replace(text, ":", ":\"word\",\"x\":"),
                4 => Replace(text, ":", ":9e999,\"x\":"),
                5 => Replace(text, ":", ":99999999999999999999999,\"x\":"),
                6 => Replace(text, ":", ":" + new string('[', 5000)),
                _ => text.Insert(index, "\0\"}]"),
            };
        }

        /// <summary>
        /// Truncates into a new array or flips one bit in the array it was given, so callers must
        /// not need the original afterwards.
        /// </summary>
        public byte[] Corrupt(byte[] bytes)
        {
            int index = _random.Next(bytes.Length);
            if (_random.Next(3) == 0)
            {
                return bytes[..index];
            }

            bytes[index] ^= (byte)(1 << _random.Next(8));
            return bytes;
        }

        /// <summary>Replaces one randomly chosen occurrence.</summary>
        private string Replace(string text, string old, string by)
        {
            int index = text.IndexOf(old, _random.Next(text.Length), StringComparison.Ordinal);
            // The search runs from a random position to the end without wrapping. When it finds
            // nothing, the first character is dropped, so the result still differs from the input.
            return index < 0 ? text[1..] : text[..index] + by + text[(index + old.Length)..];
        }
    }
}

/*
 * Checks that a saved game survives switches changing under it, and that tutorials and long play
 * work with them changed. A test turns its switch string into remote values through Variant,
 * starts a game with them, and hands it to Play, where the scripted player and then the random
 * clicker drive it. Tests that flip on a saved game load one shared save, made under the shipped
 * values, and later restart without the variant. State thus crosses the switch in both directions.
 */
using Game.Core;
using Game.Data;
using Game.Tools;

namespace Game.Tests.Variants;

/// <summary>Plays the game with each remote switch flipped. Nothing may be logged, and every payment is audited.</summary>
public sealed class VariantTests
{
    /// <summary>
    /// Split on spaces this gives one case per key, and used whole it gives a case that flips them
    /// together. Each piece needs its trailing space, or the keys on either side of the join would
    /// fuse.
    /// </summary>
    private const string Features = "champions_config.IsActive pets_config.IsActive tower_config.IsActive timeline_pass_config.IsActive " +
        "mine_config.IsActive talent_config.IsActive player_profile_config.IsActive timeline_offer_config.IsActive energy_jar_offer_config.IsActive " +
        "one_plus_one_offer_config.IsActive chain_offer_config.IsActive blessings_offer_config.IsActive energy_cap_offer_config.IsActive use_energy_system";

    /// <summary>
    /// Played once, by the first test that asks for it. Lazy also keeps an exception, so if this
    /// game fails, each test that needs the save fails with the same error.
    /// </summary>
    private static readonly Lazy<string> _playedGame = new(PlayShippedGame);

    /// <summary>See <see cref="Variant"/> for the notation.</summary>
    public static TheoryData<string> Variants =>
    [
        .. Features.Split(' '),
        Features,
        "use_item_sets",
        "use_ability",
        "card_config.ActivateMaxOutFeature",
        "shop_version=2",
        "chain_offer_config.Version=2",
        "timeline_offer_config.Version=2",
        "one_plus_one_offer_config.Version=2",
        "chain_offer_config.Version=0 timeline_offer_config.Version=0 one_plus_one_offer_config.Version=0",
        "blessings_offer_config.isAutoBlessingUnlimited",
        "energy_popup_config.UseNewPopup",
        "use_add_energy_rw",
        "energy_popup_config.UseNewPopup use_add_energy_rw",
        "use_level_end_claim_energy_reward",
        "enable_double_multiplier_button",
        "champions_config.IsPremiumSlotActive",
        "battle_difficulty_multiplier.UseDifficultyMultiplier",
        "dungeon_difficulty_multiplier.UseDifficultyMultiplier",
        "talent_currency_config.IsCurrencyMultiplierActive talent_currency_config.CurrencyMultiplier=1.5",
        """use_early_content_opening_era_remote_config era_remote_config.EraRemoteDatas=[{"HexMultiplier":0.5,"DiamondReward":70},{"SpawnableMultiplier":2,"EnergyReward":0}]""",
        "level_end_hex_layer_diamond_reduced",
        "use_level_based_interstitial",
        "app_config.UseServerTime",
        "debugger_enabled",
    ];

    [Theory]
    [MemberData(nameof(Variants))]
    public void ASwitchCanBeFlippedOnASavedGameAndBack(string switches) => FlipOnASavedGame(switches, runs: 1, monkeySeconds: 40);

    /// <summary>The features whose tutorials lead into each other.</summary>
    [Theory]
    [InlineData("mine_config.IsActive")]
    [InlineData("talent_config.IsActive")]
    [InlineData("tower_config.IsActive")]
    [InlineData("pets_config.IsActive")]
    [InlineData("use_item_sets use_ability")]
    public void TheTutorialsLeadThroughAVariant(string switches)
    {
        // Fresh TutorialData makes the tutorials start over although the game begins at level 3 of
        // a later era.
        using var game = TestGame.Start(
            level: 3, era: 2, timeline: 6, save: static data => data.PlayerData.TutorialData = new(),
            remote: Variant.ToRemote(switches), seed: SeedOf(switches), logsDebugLines: false);
        Play(game, runs: 2, monkeySeconds: 0);
    }

    /// <summary>Takes about a quarter of an hour; run it with <c>-explicit only</c>.</summary>
    [Theory(Explicit = true)]
    [MemberData(nameof(Variants))]
    public void AVariantCanBePlayedAtLength(string switches)
    {
        FlipOnASavedGame(switches, runs: 3, monkeySeconds: 400);
        // The game inside each helper is disposed when the helper returns, so the three games here
        // run one after another.
        TheTutorialsLeadThroughAVariant(switches);
        using var game = TestGame.Start(level: 1, remote: Variant.ToRemote(switches), seed: SeedOf(switches), offerPopups: true, logsDebugLines: false);
        Play(game, runs: 6, monkeySeconds: 60);
        game.Restart();
        Play(game, runs: 24, monkeySeconds: 60);
        FlipBack(game);
        Play(game, runs: 2, monkeySeconds: 40);
    }

    /// <summary>Lets the random clicker take another path in each variant.</summary>
    private static int SeedOf(string switches) => switches.Sum(static letter => letter);

    private static void FlipOnASavedGame(string switches, int runs, float monkeySeconds)
    {
        using var game = TestGame.Start(
            level: 1, remote: Variant.ToRemote(switches), store: TestGame.StoreWith(_playedGame.Value), seed: SeedOf(switches), offerPopups: true, logsDebugLines: false);
        game.FillBalances();
        Play(game, runs, monkeySeconds);
        FlipBack(game);
        // The second half is shorter: runs 1 and 40 seconds leave no scripted run and 10 seconds
        // of clicking, while 3 and 400 leave 2 runs and 100 seconds.
        Play(game, runs - 1, monkeySeconds / 4);
    }

    /// <summary>
    /// Outside a running test there is no output helper, and the line is dropped.
    /// </summary>
    private static void Report(string line) => TestContext.Current.TestOutputHelper?.WriteLine(line);

    private static void FlipBack(TestGame game) => game.RestartWith([]);

    private static void Play(TestGame game, int runs, float monkeySeconds)
    {
        // The audit must start before the first move and stop after the last click to cover both
        // players.
        var audit = game.Host.Run(new PaymentAudit().Watch());
        game.Play(AutoPlayer.Play(runs, Report));
        // With VaskLogger enabled, lines starting with '<' are tolerated; otherwise a single line
        // of any kind fails the test.
        Assert.DoesNotContain(game.LogLines, static line => !(VaskLogger.IsEnabled && line.StartsWith('<'))); // the console turns the debug log on
        game.Play(new Monkey(Report).Play(monkeySeconds));
        audit.Stop();
    }

    private static string PlayShippedGame()
    {
        using var game = TestGame.StartLate(logsDebugLines: false);
        // Progress is discarded because this runs inside whichever test came first, whose output
        // it would clutter.
        game.Play(AutoPlayer.Play(1, static _ => { }));
        return SavedGameJson.Write(game.Data);
    }
}

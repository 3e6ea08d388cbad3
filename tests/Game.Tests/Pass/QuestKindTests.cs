/*
 * Plays single game actions against a table that says which quest kinds must advance and by how
 * much. A case starts a well-funded game, sets up one quest of each kind, plays the row's action
 * and compares the quests that moved with the row's list, so an unlisted kind that advances fails
 * the case just as a listed one that stays still does. The table's keys are the theory data, so a
 * new row becomes a new case by itself. A second test works from the other side and fails when a
 * quest kind is listed in no row. Actions reach the game partly through singletons, so the game
 * must be started before a row is played.
 */
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Modes;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Screens;
using Game.Tests.Modes;
using Game.Tools;
using Game.Ui;
using static Game.Pass.QuestType;

namespace Game.Tests.Pass;

/// <summary>One quest of every kind listens while a single action is played: only the kinds named in its row may advance.</summary>
public sealed class QuestKindTests
{
    /// <summary>
    /// Quests are all created for this champion. Rows that field Ice or nobody show that the
    /// champion-bound kinds then stay at zero.
    /// </summary>
    private const ChampionType Champion = ChampionType.Viking;
    private static readonly HitInfo _fatalHit = new(1e9f, null);

    /// <summary>
    /// The lambdas look their singletons up when played, not when the table is built, because the
    /// table exists before any game does. An empty list is a real expectation: losing a level,
    /// running an enemy over or buying range must move no quest. The same shot expects KillEnemy
    /// with Ice in the field, and KillEnemy plus KillEnemyWithChampion with Viking.
    /// </summary>
    private static readonly Dictionary<string, Row> _rows = new()
    {
        ["win a level"] = new(static _ => LevelManager.Instance.LevelCompletedSuccessful(), [LevelComplete]),
        ["win a level with the champion"] = new(static _ => LevelManager.Instance.LevelCompletedSuccessful(), [LevelComplete, CompleteLevelsWithChampion], Champion),
        ["win an era"] = new(static _ => LevelManager.Instance.EraCompletedSuccessful(), [LevelComplete, EraComplete]),
        ["win a timeline"] = new(static _ => LevelManager.Instance.TimelineCompletedSuccessful(), [LevelComplete, EraComplete, TimelineComplete]),
        ["lose a level"] = new(static _ => LevelManager.Instance.LevelFailed(), []),
        ["win a battle's last level"] = new(static game => game.EnterBattle(level: 4).CompleteLevel(), [BattleComplete], Champion),
        ["kill in a battle and lose"] = new(KillInBattleAndLose, [], Champion),
        ["win a dungeon level"] = new(WinDungeonLevel, [DungeonComplete], Champion),
        ["win a tower floor"] = new(static game => game.EnterTower().CompleteLevel(), [TowerLevelComplete], Champion),
        ["shoot an enemy with another champion"] = new(static game => SpawnEnemy(game).Hit(_fatalHit), [KillEnemy], ChampionType.Ice),
        ["shoot an enemy with the champion"] = new(static game => SpawnEnemy(game).Hit(_fatalHit), [KillEnemy, KillEnemyWithChampion], Champion),
        ["kill an enemy that doesn't shoot"] = new(
            static game => game.Spawn<StandingEnemy>(new DungeonStandingEnemySpawnData()).FindInTree<StandingWarrior>()!.Hit(_fatalHit), []),
        ["run an enemy over"] = new(static game => SpawnEnemy(game).Interact(game.Player), []),
        ["break a block"] = new(static game => game.Find<Hexagon>().Hit(_fatalHit), [BreakHexagon]),
        ["break a block with the champion"] = new(static game => game.Find<Hexagon>().Hit(_fatalHit), [BreakHexagon, BreakHexagonWithChampion], Champion),
        ["mine diamonds"] = new(MineDiamonds, [CollectDiamond], IsCountOfDiamonds: true),
        ["mine diamonds with the champion"] = new(MineDiamonds, [CollectDiamond, CollectDiamondWithChampion], Champion, IsCountOfDiamonds: true),
        ["thaw a common key"] = new(static game => ThawKey(game, KeyType.Common), [CollectFrozenKey]),
        ["thaw a rare key"] = new(static game => ThawKey(game, KeyType.Rare), []),
        ["get currencies as rewards"] = new(GetRewards, [], Champion),
        ["level a time machine up"] = new(static game => SpawnTimeMachine(game).Hit(_fatalHit), [UpgradeWarriorsInLevel]),
        ["get a time machine bonus"] = new(GetTimeMachineBonus, [UpgradeWarriorsInLevel]),
        ["free three warriors"] = new(static game => SpawnTimeMachine(game).Interact(game.Player), [CollectWarriorsInLevel], Amount: 3),
        ["buy warriors"] = new(static game => Buy(game, UpgradeType.AddWarrior), [IdleUpgradeAddWarrior]),
        ["buy time machine"] = new(static game => Buy(game, UpgradeType.TimeMachine), [IdleUpgradeTimeMachine]),
        ["buy evolve"] = new(static game => Buy(game, UpgradeType.Evolve), [IdleUpgradeEvolve]),
        ["buy income"] = new(static game => Buy(game, UpgradeType.Income), [IdleUpgradeIncome]),
        ["buy range"] = new(static game => Buy(game, UpgradeType.Range), []),
        ["buy ten cards"] = new(static _ => CardManager.Instance.PurchaseCards(10), [CollectCard], Amount: 10),
        ["upgrade a card"] = new(static _ => UpgradeOneCard(), [UpgradeCard]),
        ["open a common chest"] = new(static _ => Hero.ChestController.CollectItems(ChestData.Common), [OpenCommonChest]),
        ["open a rare chest"] = new(static _ => Hero.ChestController.CollectItems(ChestData.Rare), [OpenRareChest]),
        ["open ten chests of set items"] = new(static _ => Hero.ChestV2Controller.CollectItems(ChestData.Rare, 10), [OpenRareChest], Amount: 10),
        ["merge items"] = new(static _ => MergeItems(), [MergeItem]),
        ["level a champion up"] = new(static _ => ChampionsManager.Instance.SaveController.TryLevelUpChampion(ChampionType.Ice), [LevelUpChampion], ChampionType.Ice),
        ["unlock a champion"] = new(static _ => ChampionsManager.Instance.UnlockChampion(ChampionType.Ice), []),
        ["hatch a pet"] = new(static _ => Pets.CollectPet(PetType.Ghost), [CollectPet]),
        ["level a pet up"] = new(static _ => Pets.TryLevelUpPet(PetType.Ghost), [LevelUpPet]),
        ["reroll the pet build"] = new(static _ => PetsManager.Instance.BuildController.TryRerollPetBuild(), [UsePetBuild]),
    };

    /// <summary>
    /// Names are passed instead of rows because xUnit can serialise strings and so list and run the
    /// cases one by one; a row holds a delegate.
    /// </summary>
    public static TheoryData<string> Actions => [.. _rows.Keys];

    /// <summary>
    /// Both tests draw on this, so a new enum member at once gets a listening quest and needs a row
    /// of its own.
    /// </summary>
    private static IEnumerable<QuestType> Kinds => Enum.GetValues<QuestType>().Where(static kind => kind != None);

    private static HeroManager Hero => HeroManager.Instance;

    private static PetsSaveController Pets => PetsManager.Instance.SaveController;

    [Theory]
    [MemberData(nameof(Actions))]
    public void AnActionAdvancesItsQuestsAndNoOthers(string action)
    {
        var row = _rows[action];
        using var game = StartRichGame(row.Fielded);
        // Created after the set-up, so that unlocking the champion and filling the balances can't
        // count towards a quest.
        var quests = Kinds.Select(CreateQuest).ToList();
        // Read after funding, so the 5000 diamonds of the set-up are left out of the mined amount.
        float diamonds = game.Balance(CurrencyType.Diamond);

        row.Play(game);

        // The yield of an ore isn't fixed here, so the balance tells it: going from 5000 to 5012
        // would mean an expected count of 12.
        int amount = row.IsCountOfDiamonds ? (int)(game.Balance(CurrencyType.Diamond) - diamonds) : row.Amount;
        // Both sides run in enum order: Enum.GetValues returns sorted values and Order sorts the
        // row, so a row may list its kinds in any order. Winning a timeline expects three pairs,
        // each with the count 1.
        Assert.Equal(
            row.Advanced.Order().Select(kind => (kind, amount)),
            quests.Where(static quest => quest.CurrentValue > 0).Select(static quest => (quest.Info.QuestType, quest.CurrentValue)));
    }

    /// <summary>
    /// Kinds count as covered when a row expects them to advance; a row with an empty list covers
    /// nothing.
    /// </summary>
    [Fact]
    public void EveryKindHasAnAction() => Assert.Empty(Kinds.Except(_rows.Values.SelectMany(static row => row.Advanced)));

    /// <summary>
    /// The save already owns the Ghost pet, which the row that levels a pet up needs. Each currency
    /// is filled, so that a price is not what keeps a quest from advancing.
    /// </summary>
    private static TestGame StartRichGame(ChampionType fielded)
    {
        var game = TestGame.Start(timeline: 2, era: 2, save: static save => PetSaves.Own(save.PetsData, (PetType.Ghost, 1)));
        game.ClearRoad();
        foreach (var currency in CurrencyManager.Instance.Currencies.Keys)
        {
            game.SetBalance(currency, currency == CurrencyType.Coin ? 1e9f : 5000);
        }

        // The champion is unlocked before it is put in slot 0. The level-up row also depends on
        // this: it fields Ice so that the champion it levels is already unlocked.
        if (fielded != ChampionType.None)
        {
            ChampionsManager.Instance.UnlockChampion(fielded);
            ChampionsManager.Instance.SaveController.ActivateChampion(fielded, 0);
        }

        return game;
    }

    /// <summary>
    /// The target of 1000 lies far above the table's counts of 1, 3 and 10, so those quests stay
    /// unfinished and CurrentValue shows the whole count.
    /// </summary>
    private static Quest CreateQuest(QuestType kind)
    {
        var quest = QuestFactory.CreateQuest(new() { QuestInfo = new() { QuestType = kind, ChampionType = Champion, TargetValue = 1000 } });
        quest.Init();
        return quest;
    }

    private static EnemyWarrior SpawnEnemy(TestGame game) => game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1 }).FindInTree<EnemyWarrior>()!;

    private static void MineDiamonds(TestGame game)
    {
        // With a chance of zero the ore can't turn into a frozen key, which would make the row's
        // result random.
        RoadObjectSettings.Current.Conversion.DiamondOreToFrozenKeyConvertChance = 0;
        game.Spawn<DiamondOre>(new DiamondOreSpawnData()).Hit(_fatalHit);
    }

    private static void ThawKey(TestGame game, KeyType type) => game.Spawn<FrozenKey>(new FrozenKeySpawnData { _keyType = type }).Hit(_fatalHit);

    /// <summary>
    /// Three rows share this level 2 machine: a hit and a start-level bonus each count as one
    /// upgrade, and touching it frees three warriors.
    /// </summary>
    private static TimeMachine SpawnTimeMachine(TestGame game)
    {
        var machine = game.Spawn<TimeMachine>(new TimeMachineSpawnData());
        machine.SetTimeMachineLevel(2);
        return machine;
    }

    private static void GetTimeMachineBonus(TestGame game)
    {
        var machine = SpawnTimeMachine(game);
        // Raised after the machine is on the road, so the bonus has to reach a machine that
        // already stands there. The level check looks at the warriors themselves, apart from the
        // quest.
        StatsCalculator.Instance.OnAnySourceStatChanged(new(1, StatType.TimeMachineStartLevel, StatSourceFlag.All));
        Assert.Equal(2, machine.Crowd[0].Level);
    }

    /// <summary>
    /// Pays diamonds, a key currency and tokens through reward commands. Quests about collecting
    /// ask for mined ore or thawed keys, so none may move, even with the champion fielded.
    /// </summary>
    private static void GetRewards(TestGame game)
    {
        var rewards = new RewardFactory(EnergyManager.Instance.EnergyController, RewardSource.TimelinePass);
        foreach (var type in new[] { RewardType.Diamond, RewardType.CommonKey, RewardType.PetBuildToken })
        {
            rewards.CreateRewardCommand(new(type, 5)).Execute();
        }
    }

    private static void Buy(TestGame game, UpgradeType type) => game.Tap(UIManager.Instance.IdlePanel.UpgradeButtons.First(button => button.UpgradeType == type));

    /// <summary>
    /// The card and its 100 copies go straight into the save, which must not count as collecting
    /// cards: the row expects UpgradeCard alone.
    /// </summary>
    private static void UpgradeOneCard()
    {
        var cards = CardManager.Instance;
        var card = cards.CardConfig.GetRandomCardData(cards.SaveController)!;
        cards.SaveController.AddCard(card.CardKey);
        cards.SaveController.IncreaseCollectedCount(card.CardKey, 100);
        cards.TryToUpgrade(card);
    }

    /// <summary>
    /// Collects the same item as often as the config demands for one merge, so the row follows a
    /// changed merge count.
    /// </summary>
    private static void MergeItems()
    {
        var pair = Hero.ItemConfig.GetRandomItemV2(ChestData.Common, 0);
        for (int i = 0; i < Hero.ItemConfig.CountToMergeItems; i++)
        {
            Hero.ItemV2Controller.Collect(pair);
        }

        Hero.ItemV2Controller.TryToMergeItem(pair);
    }

    /// <summary>
    /// The kill happens inside a battle that is then lost, so neither KillEnemy nor BattleComplete
    /// may advance.
    /// </summary>
    private static void KillInBattleAndLose(TestGame game)
    {
        var battle = game.EnterBattle();
        battle.StartLevel();
        battle.FindAll<BattleEnemyWarrior>()[0].Hit(_fatalHit);
        battle.FailLevel();
    }

    private static void WinDungeonLevel(TestGame game)
    {
        game.EnterDungeon();
        DungeonLevelManager.Instance.CompleteGame(true);
    }

    /// <summary>
    /// Amount holds for all kinds in Advanced and is ignored when IsCountOfDiamonds is set. The
    /// defaults suit a row without a champion that advances its quests by one.
    /// </summary>
    private sealed record Row(Action<TestGame> Play, QuestType[] Advanced, ChampionType Fielded = ChampionType.None, int Amount = 1, bool IsCountOfDiamonds = false);
}

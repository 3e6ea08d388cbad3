/*
 * Builds a quest from its record by choosing, for its QuestType, an event type and a rule for what
 * one event adds. The local functions cover the common rules and end in an EventQuest, which does
 * the counting; nothing listens until the quest is activated. The rules run on each event, so the
 * game mode and the fielded champions are judged at that moment and not when the quest is made.
 */
using System.Diagnostics;
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;
using Game.Progression;

namespace Game.Pass;

/// <summary>The table of quest kinds: which events each <see cref="QuestType"/> counts.</summary>
public static class QuestFactory
{
    /// <summary>
    /// Throws for QuestType.None and for a type without a case, so a new QuestType needs a case
    /// here before a record with it can be loaded.
    /// </summary>
    public static Quest CreateQuest(QuestData questData)
    {
        var champion = questData.QuestInfo.ChampionType;
        // Plain and champion variants can differ in more than the champion: BreakHexagon and
        // CollectDiamond count in any mode, but WithChampion also demands the main game.
        // UsePetBuild counts one for each decrease, however many tokens it spends, while
        // CollectWarriorsInLevel adds the event's value.
        return questData.QuestInfo.QuestType switch
        {
            QuestType.None => throw new InvalidOperationException($"{questData.QuestInfo.Name} is quest type set to none."),
            QuestType.LevelComplete => Completions(GameMode.MainGame, CompletionContext.Level),
            QuestType.EraComplete => Completions(GameMode.MainGame, CompletionContext.Era),
            QuestType.TimelineComplete => Completions(GameMode.MainGame, CompletionContext.Timeline),
            QuestType.BattleComplete => Completions(GameMode.Battle, CompletionContext.Level),
            QuestType.DungeonComplete => Completions(GameMode.Dungeon, CompletionContext.Level),
            QuestType.TowerLevelComplete => Completions(GameMode.Tower, CompletionContext.Level),
            QuestType.CompleteLevelsWithChampion => Count<LevelCompleteEventContext>(e => e.CompletionContext == CompletionContext.Level && WithChampion(e.GameMode)),
            QuestType.KillEnemy => Count<KillEventContext>(static e => e.GameMode == GameMode.MainGame && Is<EnemyWarrior>(e.Victim)),
            QuestType.KillEnemyWithChampion => Count<KillEventContext>(e => Is<EnemyWarrior>(e.Victim) && WithChampion(e.GameMode)),
            QuestType.BreakHexagon => Count<KillEventContext>(static e => Is<Hexagon>(e.Victim)),
            QuestType.BreakHexagonWithChampion => Count<KillEventContext>(e => Is<Hexagon>(e.Victim) && WithChampion(e.GameMode)),
            QuestType.CollectDiamond => Collected(CurrencyType.Diamond, static _ => true),
            QuestType.CollectDiamondWithChampion => Collected(CurrencyType.Diamond, WithChampion),
            QuestType.CollectFrozenKey => Collected(CurrencyType.CommonKey, static mode => mode == GameMode.MainGame),
            QuestType.UsePetBuild => Count<CurrencyEventContext>(static e =>
                e is { CurrencyAction: CurrencyAction.Decrease, CurrencyOperationData.CurrencyType: CurrencyType.PetBuildToken }),
            QuestType.CollectCard => Count<CardEventContext>(static e => e.CardOperation == CardOperation.Collect),
            QuestType.UpgradeCard => Count<CardEventContext>(static e => e.CardOperation == CardOperation.Evolve),
            QuestType.IdleUpgradeAddWarrior => Upgrades(UpgradeType.AddWarrior),
            QuestType.IdleUpgradeTimeMachine => Upgrades(UpgradeType.TimeMachine),
            QuestType.IdleUpgradeEvolve => Upgrades(UpgradeType.Evolve),
            QuestType.IdleUpgradeIncome => Upgrades(UpgradeType.Income),
            QuestType.CollectWarriorsInLevel => new EventQuest<TimeMachineEventContext>(
                questData, static e => e.TimeMachineOperation == TimeMachineOperation.Collect ? e.Value : 0),
            QuestType.UpgradeWarriorsInLevel => Count<TimeMachineEventContext>(static e => e.TimeMachineOperation == TimeMachineOperation.Upgrade),
            QuestType.MergeItem => Count<HeroEventContext>(static e => e.HeroItemV2Operation.Operation == ItemOperation.Merged),
            QuestType.OpenCommonChest => Count<HeroEventContext>(static e => e.HeroChestOperation is { Opened: true, ChestKeyType: KeyType.Common }),
            QuestType.OpenRareChest => Count<HeroEventContext>(static e => e.HeroChestOperation is { Opened: true, ChestKeyType: KeyType.Rare }),
            QuestType.LevelUpPet => Count<PetEventContext>(static e => e.PetOperation == PetOperation.Upgrade),
            QuestType.CollectPet => Count<PetEventContext>(static e => e.PetOperation == PetOperation.Collect),
            QuestType.LevelUpChampion => Count<ChampionEventContext>(static e => e.ChampionOperation == ChampionOperation.Upgrade),
            var other => throw new UnreachableException($"Unhandled quest type {other}."),
        };

        // A match adds 1, whatever amount the event holds. EventQuest ignores a 0, so an event
        // that doesn't match leaves the progress untouched.
        Quest Count<T>(Func<T, bool> matches)
            where T : IEvent => new EventQuest<T>(questData, e => matches(e) ? 1 : 0);

        // Mode and context must both be equal, so an event with the Era context doesn't move a
        // LevelComplete quest.
        Quest Completions(GameMode mode, CompletionContext context) => Count<LevelCompleteEventContext>(e => e.GameMode == mode && e.CompletionContext == context);

        Quest Upgrades(UpgradeType type) => Count<IdleUpgradeEventContext>(e => e.UpgradeType == type);

        // Adds the amount gained, not 1: an event worth 3 diamonds takes a quest with a target of
        // 10 from 0 to 0.3. Spending, and gains from a source other than InLevel, add 0.
        Quest Collected(CurrencyType currency, Func<GameMode, bool> countsIn) => new EventQuest<CurrencyEventContext>(questData, e =>
            e is { CurrencyAction: CurrencyAction.Increase, CurrencyOperationData: { CurrencyActionSource: CurrencyActionSource.InLevel } operation }
            && operation.CurrencyType == currency && countsIn(e.GameMode) ? operation.Value : 0);

        // The mode is tested first, so the fielded champions are searched only for main game
        // events.
        bool WithChampion(GameMode mode) => mode == GameMode.MainGame && IsFielded(champion);
    }

    /// <summary>
    /// A null victim, or one on which Find returns no T, doesn't match.
    /// </summary>
    private static bool Is<T>(SceneObject? victim)
        where T : class => victim?.Find<T>() != null;

    /// <summary>
    /// Searches the values, so the key under which the champion is fielded doesn't matter.
    /// </summary>
    private static bool IsFielded(ChampionType champion) =>
        ChampionsPersistentData.Current.ActiveChampions.ContainsValue(champion);
}

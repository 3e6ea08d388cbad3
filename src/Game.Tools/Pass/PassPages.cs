/*
 * Lists the gallery pages of the season pass and brings the pass into the state each one shows.
 * Page is the common base: it closes open popups, runs the page's action and waits for an element
 * of the given type. Tab builds on it for the pass popup, setting level, claims and quest progress
 * before the popup opens. Scripts then change the pass while the popup is showing, and so refresh
 * the view or wait where needed. All of them act on the one TimelinePassManager instance.
 */
using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Pass;
using Game.Pass.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class PassPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Tab("pass-rewards-new", level: 1),
        Tab("pass-rewards-new-premium", level: 1, isPremium: true),
        Tab("pass-rewards", level: 14),
        Tab("pass-rewards-premium", level: 14, isPremium: true),
        Tab("pass-rewards-complete", level: 32, unclaimed: 0),
        Tab("pass-rewards-complete-premium", level: 32, isPremium: true, unclaimed: 0),
        Tab("pass-quests", level: 14, showsQuests: true),
        Tab("pass-quests-premium", level: 14, isPremium: true, showsQuests: true),
        Tab("pass-quests-locked-complete", level: 14, showsQuests: true) with { Script = CompletePremiumQuests },
        Tab("pass-quests-claiming", level: 14, showsQuests: true) with { Script = ClaimQuest, SettleSeconds = 0.42f },
        Tab("pass-quests-all-sets", level: 22, showsQuests: true) with { Script = static () => HandOutAllSets(claims: false) },
        Tab("pass-quests-all-claimed", level: 30, isPremium: true, showsQuests: true) with { Script = static () => HandOutAllSets(claims: true) },
        Tab("pass-level-up", level: 3) with { Script = GainLevels, SettleSeconds = 0.7f },
        Page<TimelinePassIAPPopup>("pass-purchase", static () => TimelinePassIAPPopup.Open("in_pass")),
        Page<TimelinePassSeasonStartPopup>("pass-season-start", static () => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.TimelinePassSeasonStart)),
        Page<TimelinePassSeasonEndPopup>("pass-season-end", static () => EndSeason(isPremium: false)),
        Page<TimelinePassSeasonStartPopup>("pass-season-end-premium", static () => EndSeason(isPremium: true)),
        Page<QuestsHomeButton>("pass-home", AdvanceQuests) with { SettleSeconds = 1.3f },
        Page<QuestReadOnlyUIElement>("pass-results", ShowResults) with { SettleSeconds = 3 },
    ];

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    /// <summary>
    /// The defaults here can be overridden by a with expression at the call, as the pages with
    /// their own SettleSeconds do.
    /// </summary>
    private static GalleryPage Page<T>(string name, Action open)
        where T : class => new(name)
        {
            Progress = (1, 5, 4),
            Ready = GalleryPage.Shows<T>,
            SettleSeconds = 1.5f,
            Open = () =>
            {
                // Popups that are already open would otherwise cover the page or be taken for part
                // of it.
                UIManager.Instance.PopupController.GetActivePopups().ForEach(static popup => popup.Exit());
                open();
            },
        };

    private static GalleryPage Tab(string name, int level, bool isPremium = false, bool showsQuests = false, int unclaimed = 2) => Page<TimelinePassPopup>(name, () =>
    {
        Reach(level, isPremium);
        // Leaves the last reached steps unclaimed. Level 14 with 2 unclaimed tries indexes 0 to
        // 11, and level 1 tries none. The premium claim is tried on free passes too, and its
        // result is ignored.
        for (int index = 0; index < level - unclaimed; index++)
        {
            Pass.TimelinePassRewardController.TryClaimReward(index, isPremium: false);
            Pass.TimelinePassRewardController.TryClaimReward(index, isPremium: true);
        }

        AdvanceQuests();
        var popup = TimelinePassPopup.Current;
        UIManager.Instance.PopupController.TriggerPopup(popup);
        popup.TabController.ChangeTab(showsQuests ? popup.QuestsTab : popup.PassTab);
    });

    private static void Reach(int level, bool isPremium)
    {
        // Adds the cost of every level below the wanted one, plus 60 so the bar isn't empty. Level
        // 3 adds the costs of levels 1 and 2 and 60; level 1 adds just 60. The level must be at
        // least 1, and the sum comes on top of any experience the pass already has.
        Pass.AddExperience(Enumerable.Range(1, level - 1).Sum(Pass.TimelinePassConfig.GetRequiredExperience) + 60, null, "debug");
        if (isPremium)
        {
            Pass.ActivatePremium();
        }
    }

    private static void AdvanceQuests()
    {
        foreach (var (index, quest) in Pass.QuestManager.DailyQuests.Concat(Pass.QuestManager.SeasonalQuests).Index())
        {
            // Spreads the quests over different states. Indexes 1 and 5 are complete; the others
            // get 0, 0.2, 0.4 or 0.6 of the target by index modulo 4, rounded down to a whole
            // count. Index 2 with a target of 3 gives 1.2, so 1, and a progress of 1/3.
            quest.SetProgressValue(index % 4 == 1 && index < 6 ? 1 : MathF.Floor(0.2f * (index % 4) * quest.TargetValue) / quest.TargetValue);
        }
    }

    private static void EndSeason(bool isPremium)
    {
        // Progress is added while the season still runs. Only then is its end moved to the
        // present, and the state check after it notices that the season is over.
        Reach(18, isPremium);
        TimelinePassData.Current.SeasonEndTime = TimelinePassScheduler.Now;
        Pass.TrySetTimelinePassState();
    }

    private static void ShowResults()
    {
        AdvanceQuests();
        UIManager.Instance.ChangeState(State.LevelSuccess);
    }

    private static IEnumerator<Wait> CompletePremiumQuests()
    {
        yield return Wait.Frame;
        var quests = Pass.QuestManager;
        // Rerolls premium daily quests until each of them names a champion. The search restarts
        // after every reroll because the replacement may lack one as well.
        while (quests.DailyQuests.Find(static quest => quest is { IsPremium: true, Info.ChampionType: ChampionType.None }) is { } withoutChampion)
        {
            quests.RerollQuest(withoutChampion);
        }

        quests.DailyQuests.FindAll(static quest => quest.IsPremium).ForEach(static quest => quest.Complete());
        // The quests changed after the tab was drawn, so it has to be updated by hand.
        TimelinePassPopup.Current.QuestsTab.UpdateView();
    }

    private static IEnumerator<Wait> ClaimQuest()
    {
        yield return Wait.Seconds(1);
        yield return Wait.For(Bot.Tap(TimelinePassPopup.Current.QuestsTab.Reveal(Pass.QuestManager.GetCompletedQuests()[0])!.ClaimButton));
    }

    private static IEnumerator<Wait> HandOutAllSets(bool claims)
    {
        yield return Wait.Frame;
        // Moves the start back by one day per quest set: with five sets, the season began five
        // days ago. The update on the next line then works from that start.
        TimelinePassData.Current.SeasonStartTime = TimelinePassScheduler.Now.AddDays(-Pass.TimelinePassConfig.SeasonalQuestSets.Count);
        Pass.TimelinePassSeasonController.ManualUpdate();
        // The filter ignores the quest, so either all quests are claimed or none.
        foreach (var quest in Pass.QuestManager.DailyQuests.Concat(Pass.QuestManager.SeasonalQuests).Where(_ => claims))
        {
            quest.Claim();
        }

        var popup = TimelinePassPopup.Current;
        // The quests tab is already showing, so it is left and entered again to present the
        // changed quests.
        popup.TabController.ChangeTab(popup.PassTab);
        popup.TabController.ChangeTab(popup.QuestsTab);
    }

    private static IEnumerator<Wait> GainLevels()
    {
        yield return Wait.Seconds(1);
        // Passes the tab's scroll view along, unlike Reach, which adds its experience before the
        // popup opens and has none to give.
        Pass.AddExperience(400, TimelinePassPopup.Current.PassTab.ScrollRect, "debug");
    }
}

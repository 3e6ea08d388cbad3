using Engine;
using Game.Core;
using Game.Integration;
using Game.Integration.Screens;

namespace Game.Pass.Screens;

/// <summary>Swaps a quest for another after a video.</summary>
public sealed class QuestRerollButton() : RWAdButton(Tables.Get<RWAdSource>("ads/quest_reroll"), 46)
{
    public Quest? Quest { get; set; }

    public event Action? Rerolled;

    private RwQuestRerollCommandConfig Config => RwAdSource!.GetCommandConfig<RwQuestRerollCommandConfig>();

    public override void UpdateView()
    {
        Caption = "REROLL";
        ShowOffer($"{"video".SpriteName()} {DailyCountText}");
    }

    protected override void HandleClick()
    {
        Config.InputQuest = Quest;
        base.HandleClick();
    }

    protected override void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        base.RewardedService_OnRWAdWatched(source, result);
        if (source == RwAdSource && result == PavlorRewardedAdResult.Finished && Active && Config.InputQuest == Quest)
        {
            Rerolled?.Invoke();
        }
    }
}

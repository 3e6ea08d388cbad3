/*
 * Shows the chest with its progress bar and claims its reward on a press. UpdateFillBar reads the
 * level, experience and claimable state from TimelinePassManager and keeps the last of these in
 * the dot's Active flag, which Claim then tests. Nothing here listens for changes, so
 * UpdateFillBar must be called after the pass changes, or the bar and the claim go by old values.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The chest below the last step, which every further level fills with a random reward.</summary>
public sealed class ExtraRewardUIElement : Element
{
    public const float Height = 330;

    private readonly Kit.ProgressBar _bar = new(UIColor.Green, size: 38);
    private readonly Kit.NotificationDot _indicator = new();

    public ExtraRewardUIElement()
    {
        Size = new(0, Height);
        ChestButton = Add(new Kit.Pressable(0.98f) { Sprite = Assets.Get<Sprite>("frame_purple"), OnClick = Claim }.Inset(10, 24, 10, 14));
        ChestButton.Add(new Element { ClipsChildren = true, Children = [new Kit.Rays(520, 0.45f).CenterAt(160, 136)] }.Inset(10, 10, 10, 10));
        ChestButton.Add(new Kit.Icon("chest", 230).CenterAt(170, 144));
        ChestButton.Add(new Kit.Text("EXTRA REWARDS", 56) { TextStyle = Kit.GoldTextStyle }.CenterAt(600, 92, 540, 70));
        ChestButton.Add(_bar.CenterAt(600, 190, 520, 70));
        ChestButton.Add(_indicator);
    }

    public Button ChestButton { get; }

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    public ExtraRewardUIElement UpdateFillBar()
    {
        int stepCount = Pass.TimelinePassConfig.RewardSteps.Count;
        float required = Pass.GetRequiredExperience();
        // Must be set before the switch, which reads it back. Below the last step it doesn't
        // affect the bar, as the level is tested first. From there on, 30 of 120 experience fills
        // a quarter and reads 30 / 120.
        _indicator.Active = Pass.TimelinePassRewardController.IsExtraRewardClaimable();
        (_bar.Progress, _bar.Text) = _indicator.Active switch
        {
            _ when Pass.Level < stepCount => (0, $"Complete Level {stepCount}!"),
            true => (1, "CLAIM!"),
            false => (Pass.Experience / required, $"{Pass.Experience:0} / {required:0}"),
        };
        return this;
    }

    private void Claim()
    {
        // Without premium a press only logs, even when the dot is on.
        if (!Pass.IsPremiumUser)
        {
            VaskLogger.Log("You should be premium to claim this reward!", LogCategoryType.TimelinePass);
        }
        else if (_indicator.Active)
        {
            RewardGranter.Show(Pass.TimelinePassRewardController.TryClaimExtraReward());
            VaskLogger.Log("Extra reward claimed!", LogCategoryType.TimelinePass);
            // The claim can change what is claimable, so the dot and bar are read afresh.
            UpdateFillBar();
        }
    }
}

using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A step of the season pass.</summary>
public sealed class RewardStepUIElement : RewardStepView, IPoolable
{
    private const float CurrentLevelScale = 1.2f, ScaleSeconds = 0.4f;

    public delegate void RewardViewClaimClickedDelegate(RewardStepUIElement view, RewardStepData stepData, bool isPremium);

    /// <summary>Call after adding the row to its parent, whose width it takes.</summary>
    public void Init(RewardStepData stepData, RewardViewClaimClickedDelegate? onRewardViewClaimClicked) =>
        Build(
            stepData,
            (step, isPremium) => onRewardViewClaimClicked?.Invoke(this, step, isPremium),
            static (_, reward, position) => UIManager.Instance.TooltipController.DisplayTooltip(reward, position));

    /// <summary>Shows the step's level as completed, current or still ahead.</summary>
    /// <param name="previousPassLevel">The marker's size is animated from the one it had at this pass level.</param>
    public void ShowLevel(int currentPassLevel, int previousPassLevel, bool isLast)
    {
        int level = StepData!.index + 1;
        ShowProgress($"{level}", isReached: level <= currentPassLevel, isLast);
        if (level < currentPassLevel)
        {
            Marker.SetSprite(Assets.Get<Sprite>("hex_done"));
        }

        float from = level == previousPassLevel ? CurrentLevelScale : 1;
        float to = level == currentPassLevel ? CurrentLevelScale : 1;
        Tween.KillAll(Marker);
        Marker.LocalScale = new(from);
        if (from != to)
        {
            Marker.ScaleTo(to, ScaleSeconds).Ease(Ease.InBack);
        }
    }

    public void OnReturnedToPool() => Build(null, null, null);
}

using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A step of the season pass. Its owner subscribes to the icon clicks of <see cref="RewardStepView.RewardContainers"/> after each <see cref="Init"/>.</summary>
public sealed class RewardStepUIElement : RewardStepView, IPoolable
{
    public delegate void RewardViewClaimClickedDelegate(RewardStepUIElement view, RewardStepData stepData, bool isPremium);

    /// <summary>Call after adding the row to its parent, whose width it takes.</summary>
    public void Init(RewardStepData stepData, RewardViewClaimClickedDelegate? onRewardViewClaimClicked) =>
        Build(stepData, (step, isPremium) => onRewardViewClaimClicked?.Invoke(this, step, isPremium));

    public void OnReturnedToPool() => Build(null, null);
}

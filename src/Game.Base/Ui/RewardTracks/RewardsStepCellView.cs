using System.Numerics;
using Game.Data;

namespace Game.Ui;

/// <summary>A step of a fund as a cell of a recycling list, labelled with the floor or depth that unlocks it.</summary>
public sealed class RewardsStepCellView : RewardStepView
{
    private string _stepPrefix = "", _stepPostfix = "";
    private int _stepFloor;
    private bool _isLastElement;
    private GetRewardViewStepDataDelegate? _getStepData;
    private RewardViewClaimClickedDelegate? _onClaimClicked;
    private Action<RewardContainerUIElement, RewardInfo, Vector2>? _onContainerClicked;

    public delegate RewardStepData? GetRewardViewStepDataDelegate(RewardsStepCellView cell, int dataIndex);

    public delegate void RewardViewClaimClickedDelegate(RewardsStepCellView cell, RewardStepData stepData, bool isPremium);

    /// <summary>The cell's index in its list.</summary>
    public int DataIndex { get; set; }

    /// <summary>Sets the texts around the floor number.</summary>
    public void Setup(string stepPrefix, string stepPostfix) => (_stepPrefix, _stepPostfix) = (stepPrefix, stepPostfix);

    /// <param name="onContainerClicked">Raised by a tap on a premium reward.</param>
    public void Init(
        RewardStepData rewardStepData,
        int stepFloor,
        bool isLastElement,
        GetRewardViewStepDataDelegate? getStepData,
        RewardViewClaimClickedDelegate? onClaimClicked,
        Action<RewardContainerUIElement, RewardInfo, Vector2>? onContainerClicked)
    {
        (_stepFloor, _isLastElement) = (stepFloor, isLastElement);
        (_getStepData, _onClaimClicked, _onContainerClicked) = (getStepData, onClaimClicked, onContainerClicked);
        Refresh(rewardStepData);
    }

    /// <summary>Fetches the step again and shows it.</summary>
    public void RefreshCellView() => Refresh(_getStepData?.Invoke(this, DataIndex));

    public void Exit()
    {
        _getStepData = null;
        _onClaimClicked = null;
        _onContainerClicked = null;
        Build(null, null, null);
    }

    private void Refresh(RewardStepData? stepData)
    {
        Build(stepData, (step, isPremium) => _onClaimClicked?.Invoke(this, step, isPremium), ClickIcon);
        ShowProgress($"{_stepPrefix}{_stepFloor}{_stepPostfix}", stepData is { freeStatus: not StepStatus.Locked }, _isLastElement);
    }

    private void ClickIcon(RewardContainerUIElement container, RewardInfo reward, Vector2 position)
    {
        if (container.IsPremium)
        {
            _onContainerClicked?.Invoke(container, reward, position);
        }
    }
}

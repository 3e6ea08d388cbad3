using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A whole reward track: the lane titles over a recycling list of steps, with tooltips. The owner claims and then calls <see cref="Refresh"/>.</summary>
public class RewardTrackView : Element
{
    private const float TitleHeight = 64;

    private readonly Template<RewardsStepCellView> _cells = new(static () => new RewardsStepCellView());
    private IReadOnlyList<RewardStepData> _steps = [];

    public RewardTrackView()
    {
        List = new ListView { Count = () => _steps.Count, SizeOf = static _ => RewardStepView.Height, CellAt = GetCell };
        Add(new Kit.Text("FREE", 44) { Anchor = new(new(0, 1), new(0.45f, 1), new(0.5f, 1)), Size = new(0, TitleHeight) });
        Add(new Kit.Text("PREMIUM", 44) { Anchor = new(new(0.55f, 1), new(1, 1), new(0.5f, 1)), Size = new(0, TitleHeight), TextStyle = Kit.GoldTextStyle });
        Add(new Kit.Panel("inset") { Children = [List.Inset(6, 6, 6, 6)] }.Inset(0, TitleHeight, 0, 0));
    }

    public ListView List { get; }

    /// <summary>Receives the step, and true for the premium lane.</summary>
    public Action<RewardStepData, bool>? ClaimClicked { get; init; }

    /// <summary>Returns true if it has handled a tap on a premium reward, which then shows no tooltip.</summary>
    public Func<bool>? PremiumRewardClicked { get; init; }

    /// <summary>The number on a step's marker; by default its position, from 1.</summary>
    public Func<RewardStepData, int> GetStepNumber { get; init; } = static step => step.index + 1;

    /// <summary>A word above the number, such as "floor".</summary>
    public string StepPrefix { get; init; } = "";

    /// <summary>A unit after the number, such as "m".</summary>
    public string StepPostfix { get; init; } = "";

    /// <summary>Shows a track, with the last reached step in the centre.</summary>
    /// <param name="glideSeconds">How long the scroll takes; 0 jumps.</param>
    public void Show(IReadOnlyList<RewardStepData> steps, float glideSeconds = 0)
    {
        _steps = steps;
        List.Reload();
        int reached = steps.TakeWhile(static step => step.freeStatus != StepStatus.Locked).Count();
        List.JumpTo(reached - 1, 0.5f, 0.5f, glideSeconds);
    }

    public void Refresh() => List.Refresh();

    /// <summary>Shows new copies of the same steps without scrolling.</summary>
    public void Refresh(IReadOnlyList<RewardStepData> steps)
    {
        _steps = steps;
        Refresh();
    }

    private RewardsStepCellView GetCell(ListView list, int index)
    {
        var cell = list.Cell(_cells);
        cell.DataIndex = index;
        cell.Setup(StepPrefix, StepPostfix);
        cell.Init(
            _steps[index],
            GetStepNumber(_steps[index]),
            index == _steps.Count - 1,
            (_, dataIndex) => _steps[dataIndex],
            (_, step, isPremium) => ClaimClicked?.Invoke(step, isPremium),
            (_, reward, position) =>
            {
                if (PremiumRewardClicked?.Invoke() != true)
                {
                    UIManager.Instance.TooltipController.DisplayTooltip(reward, position);
                }
            });
        return cell;
    }
}

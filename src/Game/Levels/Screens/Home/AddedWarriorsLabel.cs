using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Takes the place of <see cref="AddWarriorRwButton"/> while its warriors stay, so that another tap there doesn't start a run.</summary>
[HomeWidget(HomeArea.BottomRight, order: 1)]
public sealed class AddedWarriorsLabel : Kit.Panel, IHomeWidget
{
    private readonly Kit.Text _runs = new Kit.Text(size: 30) { Color = Kit.Lime }.CenterAt(74, 112, 136, 40);

    public AddedWarriorsLabel()
        : base("shade")
    {
        Size = new(148, 142);
        HitTest = HitTestMode.Block;
        Children =
        [
            new Kit.Icon("warriors", 92).CenterAt(74, 50),
            new Kit.Icon("tick", 52).CenterAt(122, 28),
            _runs,
        ];
    }

    public void Init()
    {
        int runs = AddWarriorRwButton.RunsLeft;
        Active = runs > 0;
        _runs.Text = DescribeRuns(runs);
    }

    internal static string DescribeRuns(int count) => count == 1 ? "1 run" : RecurringText.Of($"{count} runs");
}

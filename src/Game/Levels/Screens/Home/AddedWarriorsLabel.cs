using Engine;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Takes the place of <see cref="AddWarriorRwButton"/> until the run, so that another tap there doesn't start it.</summary>
[HomeWidget(HomeArea.BottomRight, order: 1)]
public sealed class AddedWarriorsLabel : Kit.Panel, IHomeWidget
{
    public AddedWarriorsLabel()
        : base("shade")
    {
        Size = new(148, 142);
        HitTest = HitTestMode.Block;
        Children =
        [
            new Kit.Icon("warriors", 92).CenterAt(74, 50),
            new Kit.Icon("tick", 52).CenterAt(122, 28),
            new Kit.Text("Joined!", 30) { Color = Kit.Lime }.CenterAt(74, 112, 136, 40),
        ];
    }

    public void Init() => Active = AddWarriorRwButton.HasAddedWarriors;
}

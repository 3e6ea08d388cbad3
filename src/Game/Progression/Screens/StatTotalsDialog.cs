using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Base class of the dialogs that list a feature's total bonuses, in a window that fits the rows.</summary>
public abstract class StatTotalsDialog : DialogBase
{
    private const float TopSpace = 20;

    private readonly StaticStatList _stats;

    protected StatTotalsDialog(string title)
        : base(title, UIColor.Blue, 880, 1000) => _stats = Window.Body.Add(new StaticStatList().Inset(0, TopSpace, 0, 0));

    public override void Init()
    {
        base.Init();
        Fill(_stats);
        Window.BodyHeight = TopSpace + _stats.FittingHeight;
    }

    protected abstract void Fill(StaticStatList stats);
}

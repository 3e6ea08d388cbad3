using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class TalentStatsInfoDialog : DialogBase
{
    private readonly StaticStatList _stats = new("Research a talent to see its bonus here.");

    public TalentStatsInfoDialog()
        : base("TALENT BONUSES", UIColor.Blue, 880, 1000) => Window.Body.Add(_stats.Inset(0, 20, 0, 0));

    public override void Init()
    {
        base.Init();
        _stats.Show(TalentManager.Instance.TalentEffectController.TalentStatsController.StatModifications);
        Window.BodyHeight = 20 + _stats.FittingHeight;
    }
}

using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class AbilitiesInfoDialog : DialogBase
{
    private readonly StaticStatList _stats = new("Upgrade an ability to see its bonus here.");

    public AbilitiesInfoDialog()
        : base("ABILITY BONUSES", UIColor.Blue, 880, 1000) => Window.Body.Add(_stats.Inset(0, 20, 0, 0));

    public override void Init()
    {
        base.Init();
        var display = StatsDisplayConfig.Current;
        _stats.Show(
            from stat in display.GetStatTypesInAlphabeticalOrder()
            let value = AbilityManager.Instance.GetStatValue(stat)
            where value > display.GetMinValueToDisplay(stat)
            select (stat, AbilityText.GetValueString(value, display.Dictionary[stat].StatModifierType)));
        Window.BodyHeight = 20 + _stats.FittingHeight;
    }
}

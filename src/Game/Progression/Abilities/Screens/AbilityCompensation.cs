using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

public sealed class AbilityCompensation : ICompensation
{
    public PopupType PopupType => PopupType.AbilityCompensation;

    public int Order => 2;

    public bool IsDue => AbilityManager.Instance.ShouldAbilityFeatureCompensate;
}

using Game.Ui;

namespace Game.Progression.Screens;

public sealed class AbilityCompensation : ICompensation
{
    public PopupType PopupType => PopupType.AbilityCompensation;

    public bool IsDue => AbilityManager.Instance.ShouldAbilityFeatureCompensate;
}

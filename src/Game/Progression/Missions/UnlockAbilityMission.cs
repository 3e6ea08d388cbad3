using Game.Core;

namespace Game.Progression;

public sealed class UnlockAbilityMission : Mission
{
    public SerializableGuid AbilityKey;

    protected override float CalculateProgression() =>
        AbilityPersistent.Current.GetAbilityData(AbilityKey).Status == AbilityStatus.Locked ? 0 : 1;
}

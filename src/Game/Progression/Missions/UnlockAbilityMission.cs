using Game.Core;
using Game.Data;

namespace Game.Progression;

public sealed class UnlockAbilityMission : Mission
{
    public SerializableGuid AbilityKey;

    protected override float CalculateProgression() =>
        DataManager.Instance.GetSaveableData<AbilityPersistent>().GetAbilityData(AbilityKey).Status == AbilityStatus.Locked ? 0 : 1;
}

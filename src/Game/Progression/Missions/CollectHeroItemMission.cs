using Game.Core;
using Game.Hero;

namespace Game.Progression;

/// <summary>Counts all hero chests ever opened.</summary>
public sealed class CollectHeroItemMission : Mission
{
    private static EventBus<HeroEventContext> Bus => EventBusManager.Instance.GetEventBus<HeroEventContext>();

    private static float ChestCount => HeroesSavedData.Current.BoughtChestDatas
        .Concat(HeroItemV2PersistentData.Current.BoughtChestDatas).Sum(static chest => (float)chest.Count);

    private EventBinding<HeroEventContext> Binding => field ??= new(() => TryCompleteMission());

    public override void SetStartValue() => Data.progressStartValue = 0;

    public override void Initialize() => Bus.Register(Binding);

    public override void Cleanup() => Bus.Deregister(Binding);

    public override string GetProgressString() => $"{ChestCount} / {Target}";

    protected override float CalculateProgression() => ChestCount / Target;
}

using System.ComponentModel;
using Game.Core;
using Game.Data;
using Game.Debugging;

namespace Game.Pets;

public sealed class PetsSimulationOptions() : VaskOptions("Pets")
{
    private const string Formation = "PetsFormation";

    public PetType TargetPetType { get; set; }

    [NumberRange(1, 3)]
    public int TargetSlot { get; set; } = 1;

    [Category(Formation)]
    public float FormationRadius { get; set => Pets.SetFormationRadius(field = value); } = 1.75f;

    [Category(Formation)]
    public float FormationOffsetX { get; set => Pets.SetFormationOffset(new(field = value, FormationOffsetY, FormationOffsetZ)); }

    [Category(Formation)]
    public float FormationOffsetY { get; set => Pets.SetFormationOffset(new(FormationOffsetX, field = value, FormationOffsetZ)); } = 3;

    [Category(Formation)]
    public float FormationOffsetZ { get; set => Pets.SetFormationOffset(new(FormationOffsetX, FormationOffsetY, field = value)); } = 1;

    [Category(Formation)]
    public float FormationArcRangeX { get; set => Pets.SetFormationArcRange(field = value, FormationArcRangeY); } = 220;

    [Category(Formation)]
    public float FormationArcRangeY { get; set => Pets.SetFormationArcRange(FormationArcRangeX, field = value); } = 320;

    [Category(Formation)]
    [NumberRange(float.Epsilon, 3)]
    public float PetsScale { get; set => Pets.OverridePetsScale(field = value); } = 1;

    private static PetsManager Pets => PetsManager.Instance;

    private static PetsSaveController Save => Pets.SaveController;

    private static PetsBuildController Build => Pets.BuildController;

    public void CollectPet() => Save.CollectPet(TargetPetType);

    public void EquipPet() => Pets.EquipPet(TargetPetType, TargetSlot - 1);

    public void UnequipPet() => Pets.UnequipPet(TargetPetType);

    public void TryLevelUpPet() => Save.TryLevelUpPet(TargetPetType);

    public void ForceLevelUpPet() => Pets.ForceLevelUpPet(TargetPetType);

    public void TryCollectRandomPet() => Summon(1);

    public void TryCollect10RandomPet() => Summon(10);

    public void TryRerollPetBuild()
    {
        var before = Enumerable.Range(0, Pets.Config.MaximumPetBuildSlotCount).Select(DescribeSlot).ToList();
        if (Build.TryRerollPetBuild())
        {
            var lines = before.Take(Build.GetUnlockedPetBuildSlotCount()).Select(static (old, slot) => $"Build Slot {slot + 1}: ({old.Red()} -> {DescribeSlot(slot).Green()})");
            PetsUtils.Report("Pet build rerolled successfully:\n" + string.Join("\n", lines));
        }
    }

    public void ForceRerollPetBuild()
    {
        PetsUtils.TopUp(CurrencyType.PetBuildToken, Build.GetRerollCost());
        TryRerollPetBuild();
    }

    public void LogPetBuildLevelProgress()
    {
        int level = Build.GetPetBuildQualityLevel();
        PetsUtils.Report(Build.TryGetPetBuildQualityThreshold(level, out int low) && Build.TryGetPetBuildQualityThreshold(level + 1, out int high)
            ? $"Pet build level: {level}, Target threshold: {high - low}, Progress: {(Build.GetTotalSpentPetBuildToken() - low) / (high - low):P2}"
            : $"Pet build level: {level}, Max level");
    }

    public void ForceUnlockPetV2() => Save.ForceUnlockPetDebug(TargetPetType);

    private static string DescribeSlot(int slot) =>
        Build.TryGetPetBuildPersistentData(slot, out var data) ? $"{data.StatModification.Value} {data.StatModification.StatType}" : "-";

    private static void Summon(int count)
    {
        if (Save.TryCollectPet(out var pets, new(CurrencyType.PetEgg, 0), count))
        {
            string counts = string.Join(", ", Pets.Config.CreateRarityCountsFromTypes(pets).Select(static entry => $"{entry.Value} {entry.Key}"));
            PetsUtils.Report($"Collected {counts.White()} pets with summon level " + $"{Save.GetPetSummonQualityLevel()}".White());
        }
    }
}

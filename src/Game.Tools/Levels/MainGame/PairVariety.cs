using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Lets pairs of gates that follow one another offer different things, so that a player has to choose anew.</summary>
internal sealed class PairVariety(IReadOnlyList<SpawnData> road)
{
    private const float LeastRange = 13; // beside income, for a player who wants strength

    private readonly List<GateSpawnData> _gates = [.. road.OfType<GateSpawnData>().Where(static gate => gate.DisplayValue > 0)];
    private bool _offersRange;

    public void Apply()
    {
        var before = new HashSet<UpgradeType>();
        foreach (var row in _gates.GroupBy(static gate => gate.position.Z).Where(static row => row.Count() == 2).OrderBy(static row => row.Key))
        {
            var pair = row.ToList();
            if (before.SetEquals(pair.Select(static gate => gate.UpgradeType)))
            {
                Change(pair);
            }

            before = [.. pair.Select(static gate => gate.UpgradeType)];
        }
    }

    /// <summary>Income comes at most once on each side, or a crowd that never changes sides would get rich by accident.</summary>
    private void Change(List<GateSpawnData> pair)
    {
        var fireRate = pair.Find(static gate => gate.UpgradeType == UpgradeType.FireRate);
        var other = pair.Find(static gate => gate.UpgradeType != UpgradeType.FireRate);
        if (fireRate == null || other == null)
        {
            return;
        }

        if (other.UpgradeType == UpgradeType.Range && HasIncome(other.position.X))
        {
            if (!HasIncome(fireRate.position.X))
            {
                fireRate.UpgradeType = UpgradeType.Income;
                other.DisplayValue = MathF.Max(LeastRange, other.DisplayValue);
            }

            return;
        }

        _offersRange = !_offersRange || other.UpgradeType == UpgradeType.Income;
        other.UpgradeType = UpgradeType.Income;
        if (_offersRange)
        {
            fireRate.UpgradeType = UpgradeType.Range;
            fireRate.DisplayValue = MathF.Round(fireRate.DisplayValue / RoadWorth.RangeShare);
        }
    }

    private bool HasIncome(float side) => _gates.Exists(gate => gate.UpgradeType == UpgradeType.Income && gate.position.X * side > 0);
}

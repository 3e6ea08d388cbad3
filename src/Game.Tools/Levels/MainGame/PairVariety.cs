using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Lets pairs of gates that follow one another offer different things, so that a player has to choose anew.</summary>
internal sealed class PairVariety(IReadOnlyList<SpawnData> road)
{
    private const float LeastRange = 13; // beside income, for a player who wants strength

    private readonly List<GateSpawnData> _gates = [.. road.OfType<GateSpawnData>().Where(static gate => gate.DisplayValue > 0)];
    private bool _prefersRange = true;

    private bool IsOneSided => new RoadSides(new LevelSpawnData { SpawnDatas = [.. road] }).LongestStreak > RoadSides.MaxStreak;

    public void Apply()
    {
        var before = new HashSet<UpgradeType>();
        foreach (var row in _gates.GroupBy(static gate => gate.position.Z).Where(static row => row.Count() == 2).OrderBy(static row => row.Key))
        {
            var pair = row.OrderBy(static gate => gate.UpgradeType != UpgradeType.FireRate).ToList();
            if (pair[0].UpgradeType == UpgradeType.FireRate && before.SetEquals(pair.Select(static gate => gate.UpgradeType)))
            {
                Change(pair[0], pair[1]);
            }

            before = [.. pair.Select(static gate => gate.UpgradeType)];
        }
    }

    /// <summary>Keeps the first other offer with which the best things of the road still change sides.</summary>
    private void Change(GateSpawnData fireRate, GateSpawnData other)
    {
        var (presentFirst, presentSecond) = (Offer.Of(fireRate), Offer.Of(other));
        foreach (var (first, second) in FindOffers(fireRate, other))
        {
            first.ApplyTo(fireRate);
            second.ApplyTo(other);
            if (!IsOneSided)
            {
                _prefersRange = first.Type == UpgradeType.FireRate;
                return;
            }
        }

        presentFirst.ApplyTo(fireRate);
        presentSecond.ApplyTo(other);
    }

    /// <summary>Income comes at most once on each side, or a crowd that never changes sides would get rich by accident.</summary>
    private IEnumerable<(Offer First, Offer Second)> FindOffers(GateSpawnData fireRate, GateSpawnData other)
    {
        var income = new Offer(UpgradeType.Income, other.DisplayValue);
        var range = new Offer(UpgradeType.Range, MathF.Round(fireRate.DisplayValue / RoadWorth.RangeShare));
        if (other.UpgradeType == UpgradeType.Income)
        {
            return [(range, income)];
        }

        var offers = new List<(Offer, Offer)>();
        if (!HasIncome(other.position.X))
        {
            offers.Add((Offer.Of(fireRate), income));
            offers.Insert(_prefersRange ? 0 : 1, (range, income));
        }

        if (!HasIncome(fireRate.position.X))
        {
            offers.Add((new(UpgradeType.Income, fireRate.DisplayValue), new(UpgradeType.Range, MathF.Max(LeastRange, other.DisplayValue))));
        }

        return offers;
    }

    private bool HasIncome(float side) => _gates.Exists(gate => gate.UpgradeType == UpgradeType.Income && gate.position.X * side > 0);

    private readonly record struct Offer(UpgradeType Type, float Value)
    {
        public static Offer Of(GateSpawnData gate) => new(gate.UpgradeType, gate.DisplayValue);

        public void ApplyTo(GateSpawnData gate) => (gate.UpgradeType, gate.DisplayValue) = (Type, Value);
    }
}

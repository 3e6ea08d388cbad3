using static Game.Tools.RoadRow;

namespace Game.Tools;

/// <summary>
/// The order of one road's rows: calm, crowded or a gamble. All three are worth about the same, so that a run's result depends on the
/// player more than on the road.
/// </summary>
internal sealed class RoadPlan
{
    private const int RowsBeforeRunners = 4;

    /// <summary>
    /// One letter per row: O a time machine that most eras put near the middle, X an XP station, S the signature, L loot, K a gamble,
    /// D the double shot, T a red gate before something good, E the last stand, W and P time machines and gates without a catch, and R, G
    /// and F a draw from the recipe's recruits, gates and fights.
    /// </summary>
    private static readonly RoadPlan[] _moods =
    [
        new("OORRRRGGGTSSXL", rowDistance: 13, threatShare: 0.15f),
        new("OORRRRRGGGTSSXFE", rowDistance: 12.5f, threatShare: 0.2f),
        new("OORRRRGTSSXKD", rowDistance: 12.5f, threatShare: 0.25f),
    ];

    /// <summary>The first road of an era, on which a few beginners become a crowd again.</summary>
    private static readonly RoadPlan _welcome = new("OOWWWPPPTSSXLG", rowDistance: 13, threatShare: 0.1f) { IsWelcome = true };

    /// <summary>Hard eras have short roads, because a wave follows.</summary>
    private static readonly RoadPlan _beforeWave = new("ORRRGTSSX", rowDistance: 13, threatShare: 0.15f) { LeadsToWave = true };

    private static readonly RoadRow[] _gambles = [Gamble, Vault, Barricade];
    private static readonly RoadRow[] _loot = [Vault, Pillars];
    private static readonly RoadRow[] _freeRecruits = [RecruitOrLoot, RecruitOrGate, RecruitOrCoins];
    private static readonly RoadRow[] _freeGates = [TwoGoods, Shed, PlankedGain];

    /// <summary>They bring time machines of their own, for which other rows make room.</summary>
    private static readonly RoadRow[] _recruitingSignatures = [RecruitOnPedestal, RisingRecruit, DriftingRecruit, DodgingRecruit, Fork, Ferry];

    private static readonly RoadRow[] _gateSignatures = [Barricade, Gamble, SlidingGate, RetreatingGates, RisingGates, Belts, DoubleShot];

    private readonly string _slots;

    private RoadPlan(string slots, float rowDistance, float threatShare) => (_slots, RowDistance, ThreatShare) = (slots, rowDistance, threatShare);

    public float RowDistance { get; }

    /// <summary>How many rows get something to avoid in the middle, besides those that follow a safe one.</summary>
    public float ThreatShare { get; }

    /// <summary>Whether the first half of the road is free of dangers, and the second half has few.</summary>
    public bool IsWelcome { get; private init; }

    /// <summary>Whether strength is all that counts at the end.</summary>
    public bool LeadsToWave { get; private init; }

    public static RoadPlan For(int eraNumber, int level, bool isHard) =>
        isHard ? _beforeWave : eraNumber > 1 && level == 1 ? _welcome : _moods[(level - 1) % _moods.Length];

    /// <summary>Draws the rows of one road. No row repeats until its pool is used up.</summary>
    public List<RoadRow> Draw(EraRecipe recipe, int level, RoadBuilder road)
    {
        var used = new List<RoadRow>();
        var signature = recipe.Signatures[(level - 1) % recipe.Signatures.Length];
        int surplusRecruits = _recruitingSignatures.Contains(signature) ? _slots.Count(static slot => slot == 'S') : 0;
        foreach (char slot in Shuffle(road, signature, hasSmallCrowd: level <= RowBuilder.EarlyLevels))
        {
            used.Add(slot switch
            {
                'O' => Recruit,
                'X' => XpOrLoot,
                'T' => Ransom,
                'D' => DoubleShot,
                'E' => LastStand,
                'S' when signature == DoubleShot && used.Contains(DoubleShot) => Gamble, // a second one would add nothing
                'S' => signature,
                'W' => DrawFrom(_freeRecruits),
                'P' => DrawFrom(_freeGates),
                'R' when surplusRecruits-- > 0 => DrawFrom(_loot),
                'R' => DrawFrom(recipe.Recruits),
                'G' => DrawFrom(recipe.Gates),
                'F' => DrawFrom(recipe.Fights),
                'K' => DrawFrom(_gambles),
                'L' => DrawFrom(_loot),
                _ => throw new InvalidDataException($"Unknown row '{slot}' in {_slots}."),
            });
        }

        return used;

        RoadRow DrawFrom(RoadRow[] pool) => road.Pick(pool.Except(used).DefaultIfEmpty(road.Pick(pool)).ToList());
    }

    /// <summary>
    /// Recruits open and close the road, those without a catch come first, the XP station comes late enough to be broken and early enough for
    /// two more time machines, no two rows of a kind meet, except recruits, and no three rows of gates follow one another. A ferry comes before
    /// any fight, a stampede not before a small crowd has grown, the double shot late, and the last stand at the end.
    /// </summary>
    private string Shuffle(RoadBuilder road, RoadRow signature, bool hasSmallCrowd)
    {
        while (true)
        {
            char[] slots = _slots.ToCharArray();
            for (int i = slots.Length - 1; i > 0; i--)
            {
                int other = road.Rng.NextInt(i + 1);
                (slots[i], slots[other]) = (slots[other], slots[i]);
            }

            if (IsInOrder(slots) && IsVaried(slots, signature) && IsSignatureInPlace(slots, signature, hasSmallCrowd))
            {
                return new string(slots);
            }
        }
    }

    private static bool IsInOrder(char[] slots)
    {
        bool opensWithRecruit = slots[0] is 'O' or 'R';
        bool opensWithoutCatch = !slots.SkipWhile(static slot => slot is not ('R' or 'T')).Contains('W');
        bool closesWell = slots.Contains('E') ? slots[^1] == 'E' : slots[^1] is 'R' or 'G' or 'P';
        bool hasRecruitsAfterStation = slots.SkipWhile(static slot => slot != 'X').Count(static slot => slot is 'O' or 'R' or 'W') >= 2;
        return opensWithRecruit && opensWithoutCatch && closesWell && hasRecruitsAfterStation
            && Array.IndexOf(slots, 'X') is > 3 and < 8 && Array.IndexOf(slots, 'O') < 6 && Array.IndexOf(slots, 'D') is < 0 or > 7;
    }

    private static bool IsVaried(char[] slots, RoadRow signature)
    {
        string gates = _gateSignatures.Contains(signature) ? "GPTKDS" : "GPTKD";
        bool hasTwins = slots.Zip(slots.Skip(1)).Any(static pair => pair.First == pair.Second && pair.First is not ('R' or 'W'));
        return !hasTwins && !Enumerable.Range(0, slots.Length - 2).Any(i => slots[i..(i + 3)].All(gates.Contains));
    }

    private static bool IsSignatureInPlace(char[] slots, RoadRow signature, bool hasSmallCrowd)
    {
        int first = Array.IndexOf(slots, 'S');
        return signature switch
        {
            Ferry => first <= 5 && !slots[..first].Contains('F'),
            Stampede => !hasSmallCrowd || first >= RowsBeforeRunners,
            _ => true,
        };
    }
}

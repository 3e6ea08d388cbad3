using Game.Data;
using static Game.Tools.RoadRow;

namespace Game.Tools;

/// <summary>What an era's roads are made of.</summary>
/// <param name="Rhythm">
/// One letter per row: O a time machine in the middle, X an XP station, S the signature, and R, G and F a draw from
/// <paramref name="Recruits"/>, <paramref name="Gates"/> and <paramref name="Fights"/>.
/// </param>
/// <param name="Signature">The rows that the era is remembered by; every level has them, in this order.</param>
internal sealed record EraRecipe(string Rhythm, RoadRow[] Signature, RoadRow[] Recruits, RoadRow[] Gates, RoadRow[] Fights)
{
    /// <summary>The very first level: every time machine can be reached without steering.</summary>
    public static readonly RoadRow[] Tutorial = [Recruit, Recruit, XpOrLoot, Recruit, TwoGoods, Recruit, RecruitOrCoins, Bargain, Recruit];

    /// <summary>Hard eras have short rhythms, because a wave follows the road.</summary>
    private static readonly Dictionary<EraType, EraRecipe> _all = new()
    {
        // Stone pillars to knock down.
        [EraType.Prehistoric] = new("ORXOGOFSGRS", [Pillars, RecruitOnPedestal], [RecruitOrCoins, RecruitOrGate, DriftingRecruit], [TwoGoods, Bargain, Trap], [Shooters, Patrol]),

        // Everything rises from the sand.
        [EraType.Egypt] = new("OXSGOSRSRGR", [RisingRecruit, Ambush, RisingGates], [RecruitOrLoot, RecruitBesideSaw, RisingRecruit, RecruitOrGate], [Bargain, Trap, TwoGoods], []),

        // Shield walls with one gap.
        [EraType.Spartan] = new("OXRGOSRGSRR", [Phalanx], [GuardedVeterans, RecruitOrLoot, RecruitBesideSaw, RecruitOrGate], [Trap, Bargain], []),

        // Castle walls, barred gates and chains.
        [EraType.Medieval] = new("OXSOSRFRGRS", [Fork, Barricade, Vault], [ChainedVeterans, RecruitOrLoot, RecruitBesideSaw], [Trap, Bargain], [Shooters, Phalanx]),

        // Drifting cargo, powder kegs and chained treasure.
        [EraType.Pirates] = new(
            "OXSGOSRGRSR", [DriftingRecruit, Bombers, Vault], [DriftingRecruit, ChainedVeterans, RecruitBesideSaw, RecruitOrLoot], [Bargain, Trap], []),

        // Contraptions.
        [EraType.Renaissance] = new("OXRSRSRG", [Belts, Bumper], [RecruitOnPedestal, RecruitBesideSaw, DodgingRecruit, RecruitOrLoot], [Trap, Bargain, Barricade], []),

        // Raiders charge while the crew comes by boat.
        [EraType.Viking] = new("OXSGORSRGSR", [Ferry, Stampede, Stampede], [RecruitOrLoot, GuardedVeterans, RecruitBesideSaw, RecruitOrGate], [Barricade, Bargain, Trap], []),

        // Blades and sidestepping duellists.
        [EraType.Samurai] = new("OXRGOSRGRSR", [Slalom, Dancers], [DodgingRecruit, RecruitOrLoot, GuardedVeterans, RecruitOrGate], [Trap, RetreatingGates, Bargain], []),

        // Gunfights and the second revolver.
        [EraType.Cowboy] = new("OXRGRSRS", [Patrol, DoubleShot], [RecruitOrLoot, DodgingRecruit, DriftingRecruit, RecruitOrGate], [Gamble, Trap], []),

        // Traffic lanes and moving walkways.
        [EraType.Modern] = new(
            "OXSOSRFRSRG", [Fork, Belts, Belts], [RecruitOrGate, RecruitBesideSaw, RecruitOrLoot, DriftingRecruit], [Trap, Barricade], [Patrol, Bombers, Shooters]),

        // The casino and its safe.
        [EraType.Mafia] = new("OXRSFSRSR", [Gamble, Vault], [ChainedVeterans, GuardedVeterans, RecruitOrGate, RecruitOrLoot], [], [Shooters, Ambush]),

        // Temple traps and offerings on pedestals.
        [EraType.Maya] = new(
            "OXSGOSRGSRR", [RecruitOnPedestal, Slalom, Pillars], [RecruitOnPedestal, RisingRecruit, RecruitOrGate, RecruitOrLoot], [Trap, Barricade, RisingGates], []),

        // Nothing stays where it was.
        [EraType.Magic] = new(
            "OXSSOFRSRGR", [DodgingRecruit, RetreatingGates],
            [RisingRecruit, DriftingRecruit, RecruitBesideSaw, ChainedVeterans], [RisingGates, Gamble, Trap], [Ambush, Dancers]),

        // Fast, with everything in motion.
        [EraType.Cyberpunk] = new(
            "OXRSOFRSRSR", [SlidingGate, Belts, DoubleShot], [DriftingRecruit, RecruitBesideSaw, DodgingRecruit, RecruitOrLoot], [], [Dancers, Bombers, Patrol]),

        // Boarding parties and mines.
        [EraType.Space] = new("OXSRGRSR", [Ferry, Bombers], [RisingRecruit, DriftingRecruit, RecruitOrLoot, ChainedVeterans], [SlidingGate, Trap, RetreatingGates], []),
    };

    /// <summary>An era that comes again has the rows of its first time.</summary>
    public static EraRecipe For(EraType era) => _all[Enum.Parse<EraType>(era.ToString().Replace("N_", ""))];

    /// <summary>Draws one level's rows. No row repeats until its pool is used up.</summary>
    public IEnumerable<RoadRow> Draw(RoadBuilder road)
    {
        var used = new List<RoadRow>();
        int signatures = 0;
        foreach (char slot in Rhythm)
        {
            used.Add(slot switch
            {
                'O' => Recruit,
                'X' => XpOrLoot,
                'S' => Signature[signatures++ % Signature.Length],
                'R' => DrawFrom(Recruits),
                'G' => DrawFrom(Gates),
                'F' => DrawFrom(Fights),
                _ => throw new InvalidDataException($"Unknown row '{slot}' in {Rhythm}."),
            });
        }

        return used;

        RoadRow DrawFrom(RoadRow[] pool) => road.Pick(pool.Except(used).DefaultIfEmpty(road.Pick(pool)).ToList());
    }
}

using Engine;
using Game.Data;
using Game.Levels;
using static Game.Tools.GateRows;
using static Game.Tools.HazardRows;
using static Game.Tools.LootRows;
using static Game.Tools.RecruitRows;
using Row = System.Action<Game.Tools.EraRoad>;

namespace Game.Tools;

/// <summary>What an era's roads are made of.</summary>
/// <param name="Signatures">The rows that the era is remembered by. They follow one another from road to road.</param>
internal sealed record EraRecipe(Row[] Signatures, Row[] Recruits, Row[] Gates, Row[] Hazards)
{
    /// <summary>
    /// One letter per row: S a signature; R, G and H a draw from <see cref="Recruits"/>, <see cref="Gates"/> and <see cref="Hazards"/>; L loot.
    /// Neighbouring roads have different ones.
    /// </summary>
    private static readonly string[] _rhythms = ["RGRLSGRHGR", "GRLRHGSRRG", "LRSGRRGHRG", "RSGRLHRGRG", "SRRGHRGLGR"];

    /// <summary>Short, because a wave follows the road.</summary>
    private static readonly string[] _hardRhythms = ["RLGSRHG", "GRLRSHR", "LRGHRSG"];

    private static readonly Row _machine = static road => road.Machine(road.Side);

    /// <summary>The very first level has only what anybody can read, and no coins, because the player wouldn't keep them.</summary>
    private static readonly Row[] _tutorial = [_machine, _machine, _machine, static road => road.Gates(), XpStation, _machine, _machine];

    private static readonly Row[] _loot = [XpStation, Vault, Pillars];

    private static readonly Dictionary<EraType, EraRecipe> _all = new()
    {
        [EraType.Prehistoric] = new([Pillars, RecruitOnPedestal], [Recruit, RecruitOnPedestal, DriftingRecruit], [TwoGates, SlidingGate, Boards], [Shooters, Patrol]),

        // Everything rises from the sand.
        [EraType.Egypt] = new([RisingRecruit, Ambush, RisingGates], [RecruitOrLoot, RecruitBesideSaw, RecruitOrGate], [RedGate, Boards, TwoGates], [Shooters, Phalanx, Patrol]),

        // Shield walls with one gap.
        [EraType.Spartan] = new([Phalanx, Stampede], [GuardedVeterans, RecruitBesideSaw, RecruitOrGate, RecruitOrLoot], [RedGate, TwoGates, SlidingGate], [Shooters, Slalom, Patrol]),

        // Castle walls, barred gates and chains.
        [EraType.Medieval] = new([Fork, Boards, Vault], [ChainedVeterans, RecruitOrLoot, RecruitBesideSaw], [RedGate, TwoGates, Boards], [Shooters, Phalanx, Patrol]),

        // Drifting cargo, powder kegs and chained treasure.
        [EraType.Pirates] = new([DriftingRecruit, Bombers, Vault], [ChainedVeterans, RecruitBesideSaw, RecruitOrLoot], [Gamble, RedGate, TwoGates], [Slalom, Patrol, Shooters]),

        // Contraptions.
        [EraType.Renaissance] = new([Belts, Bumper], [RecruitOnPedestal, RecruitBesideSaw, DodgingRecruit, RecruitOrLoot], [RedGate, TwoGates, Boards], [Shooters, Slalom, Phalanx]),

        // Raiders charge while the crew comes by boat.
        [EraType.Viking] = new([Ferry, Stampede, Boards], [RecruitOrLoot, GuardedVeterans, RecruitBesideSaw, RecruitOrGate], [Boards, RedGate, TwoGates], [Shooters, Phalanx, Patrol]),

        // Blades and sidestepping duellists.
        [EraType.Samurai] = new([Slalom, Dancers], [DodgingRecruit, RecruitOrLoot, GuardedVeterans, RecruitOrGate], [RedGate, TwoGates, Boards], [Dancers, Phalanx, Shooters]),

        // Gunfights and the second revolver.
        [EraType.Cowboy] = new([DoubleShot, Patrol], [RecruitOrLoot, DodgingRecruit, DriftingRecruit, RecruitOrGate], [Gamble, RedGate, TwoGates], [Patrol, Shooters]),

        // Traffic lanes and moving walkways.
        [EraType.Modern] = new([Fork, Belts, Bombers], [RecruitBesideSaw, RecruitOrLoot, DriftingRecruit], [RedGate, Boards, TwoGates], [Slalom, Phalanx, Patrol]),

        // The casino and its safe.
        [EraType.Mafia] = new([Gamble, Vault], [ChainedVeterans, GuardedVeterans, RecruitOrGate, RecruitOrLoot], [Gamble, Boards, RedGate], [Shooters, Ambush]),

        // Temple traps and offerings on pedestals.
        [EraType.Maya] = new([RecruitOnPedestal, Slalom, Pillars], [DriftingRecruit, RecruitOrGate, RecruitOrLoot, GuardedVeterans], [RedGate, Boards, TwoGates], [Dancers, Phalanx, Ambush]),

        // Nothing stays where it was.
        [EraType.Magic] = new([DodgingRecruit, SlidingGate], [RecruitOrGate, DriftingRecruit, RecruitBesideSaw, ChainedVeterans], [TwoGates, Gamble, RedGate], [Slalom, Dancers, Ambush]),

        // Fast, with everything in motion.
        [EraType.Cyberpunk] = new([SlidingGate, Belts], [DriftingRecruit, RecruitBesideSaw, DodgingRecruit, RecruitOrLoot], [Boards, TwoGates, RedGate], [Slalom, Dancers, Patrol]),

        // Boarding parties and mines.
        [EraType.Space] = new([Ferry, Bombers], [RecruitOrGate, DriftingRecruit, RecruitOrLoot, ChainedVeterans], [SlidingGate, RedGate, TwoGates], [Stampede, Bombers, Dancers]),
    };

    /// <summary>Draws one road's rows. No row repeats until its pool is used up.</summary>
    public static IEnumerable<Row> Draw(Era era, int level)
    {
        if (era.Number == 1 && level == 1)
        {
            return _tutorial;
        }

        // An era that comes again has the rows of its first time.
        var source = GameContent.Current.Rows.SelectMany(static timeline => timeline.Eras).First(row => row.Type == era.EraType);
        var recipe = _all[source.Like ?? source.Type];
        string[] rhythms = era.EraDifficulty.DifficultyType == EraDifficultyType.Hard ? _hardRhythms : _rhythms;
        var rng = new Rng(era.Number * 100 + level);
        var rows = new List<Row>();
        foreach (char slot in rhythms[level % rhythms.Length])
        {
            rows.Add(slot switch
            {
                'S' => recipe.Signatures[level % recipe.Signatures.Length],
                'R' => DrawFrom(recipe.Recruits),
                'G' => DrawFrom(recipe.Gates),
                'H' => DrawFrom(recipe.Hazards),
                'L' => DrawFrom(_loot),
                _ => throw new InvalidOperationException($"No rows for '{slot}'."),
            });
        }

        if (rows[0] == (Row)Ambush)
        {
            (rows[0], rows[2]) = (rows[2], rows[0]); // at the start line it would hit a crowd that has hardly set out
        }

        return rows;

        Row DrawFrom(Row[] pool)
        {
            var unused = pool.Except(rows).ToArray();
            return unused.Length > 0 ? unused[rng.NextInt(unused.Length)] : pool[rng.NextInt(pool.Length)];
        }
    }
}

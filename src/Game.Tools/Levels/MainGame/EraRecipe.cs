using Game.Data;
using static Game.Tools.RoadRow;

namespace Game.Tools;

/// <summary>What an era's roads are made of. <see cref="RoadPlan"/> arranges the rows.</summary>
/// <param name="Signatures">Each road is remembered by one of these. They follow one another from level to level; the first is harmless.</param>
/// <param name="Threats">What stands in the middle of the road, one kind for each road, in turns with guards if it kills nobody.</param>
internal sealed record EraRecipe(RoadRow[] Signatures, RoadRow[] Recruits, RoadRow[] Gates, RoadRow[] Fights, RoadThreat[] Threats)
{
    /// <summary>The very first level: every time machine can be reached without steering.</summary>
    public static readonly RoadRow[] Tutorial = [Recruit, Recruit, XpOrLoot, Recruit, TwoGoods, Recruit, RecruitOrCoins, Bargain, Recruit];

    public static readonly Dictionary<EraType, EraRecipe> All = new()
    {
        // Stone pillars to knock down.
        [EraType.Prehistoric] = new(
            [Pillars, RecruitOnPedestal, Shooters],
            [RecruitOrCoins, RecruitOrGate, DriftingRecruit, RecruitOnPedestal],
            [TwoGoods, Shed, PlankedGain],
            [Shooters, Patrol],
            [RoadThreat.Pillar, RoadThreat.Shooters]),

        // Everything rises from the sand.
        [EraType.Egypt] = new(
            [RisingRecruit, Ambush, Phalanx, RisingGates],
            [RecruitOrLoot, RecruitOrGate, GuardedVeterans, RecruitBesideSaw],
            [TwoGoods, GuardedGate, Shed, PlankedGain],
            [Ambush, Patrol],
            [RoadThreat.Guards, RoadThreat.Pillar, RoadThreat.Shooters]),

        // Shield walls with one gap.
        [EraType.Spartan] = new(
            [SlidingGate, Phalanx, Stampede, Slalom],
            [GuardedVeterans, RecruitOrLoot, RecruitBesideSaw, RecruitOrGate],
            [GuardedGate, TwoGoods, Shed, PlankedGain],
            [Shooters, Phalanx],
            [RoadThreat.Guards, RoadThreat.Saw]),

        // Castle walls, barred gates and chains.
        [EraType.Medieval] = new(
            [Fork, Barricade, Vault, Phalanx],
            [ChainedVeterans, RecruitOrLoot, RecruitBesideSaw, RecruitOrGate],
            [Shed, TwoGoods, GuardedGate, PlankedGain],
            [Shooters, Patrol],
            [RoadThreat.Shooters, RoadThreat.Saw, RoadThreat.Guards]),

        // Drifting cargo, powder kegs and chained treasure.
        [EraType.Pirates] = new(
            [DriftingRecruit, Bombers, Vault, Gamble],
            [ChainedVeterans, RecruitBesideSaw, RecruitOrLoot, GuardedVeterans],
            [TwoGoods, GuardedGate, Shed, PlankedGain],
            [Bombers, Patrol],
            [RoadThreat.Saw, RoadThreat.Toll, RoadThreat.Shooters]),

        // Contraptions.
        [EraType.Renaissance] = new(
            [Belts, Bumper, Slalom],
            [RecruitOnPedestal, RecruitBesideSaw, DodgingRecruit, RecruitOrLoot],
            [TwoGoods, Barricade, GuardedGate],
            [Shooters, Bombers],
            [RoadThreat.Saw, RoadThreat.Pillar]),

        // Raiders charge while the crew comes by boat.
        [EraType.Viking] = new(
            [Barricade, Stampede, Ferry, Slalom],
            [RecruitOrLoot, GuardedVeterans, RecruitBesideSaw, RecruitOrGate],
            [GuardedGate, TwoGoods, Shed, PlankedGain],
            [Stampede, Shooters],
            [RoadThreat.Guards, RoadThreat.Toll, RoadThreat.Saw]),

        // Blades and sidestepping duellists.
        [EraType.Samurai] = new(
            [RetreatingGates, Slalom, Dancers, Fork],
            [DodgingRecruit, RecruitOrLoot, GuardedVeterans, RecruitOrGate],
            [TwoGoods, Barricade, GuardedGate, PlankedGain],
            [Dancers, Shooters],
            [RoadThreat.Saw, RoadThreat.Guards]),

        // Gunfights and the second revolver.
        [EraType.Cowboy] = new(
            [DoubleShot, Patrol, Stampede],
            [RecruitOrLoot, DodgingRecruit, DriftingRecruit, RecruitOrGate],
            [Gamble, GuardedGate, TwoGoods],
            [Patrol, Shooters],
            [RoadThreat.Shooters, RoadThreat.Toll]),

        // Traffic lanes and moving walkways.
        [EraType.Modern] = new(
            [Belts, Fork, Bombers, Barricade],
            [RecruitOrGate, RecruitBesideSaw, RecruitOrLoot, DriftingRecruit],
            [Shed, TwoGoods, GuardedGate, PlankedGain],
            [Patrol, Bombers, Shooters],
            [RoadThreat.Toll, RoadThreat.Saw, RoadThreat.Shooters]),

        // The casino and its safe.
        [EraType.Mafia] = new(
            [Gamble, Vault, Ambush],
            [ChainedVeterans, GuardedVeterans, RecruitOrGate, RecruitOrLoot],
            [PlankedGain, Gamble, GuardedGate],
            [Shooters, Ambush],
            [RoadThreat.Shooters, RoadThreat.Guards]),

        // Temple traps and offerings on pedestals.
        [EraType.Maya] = new(
            [RecruitOnPedestal, Slalom, Pillars, RisingGates],
            [RisingRecruit, RecruitOrGate, RecruitOrLoot, GuardedVeterans],
            [TwoGoods, Barricade, GuardedGate, PlankedGain],
            [Ambush, Phalanx],
            [RoadThreat.Saw, RoadThreat.Pillar, RoadThreat.Toll]),

        // Nothing stays where it was.
        [EraType.Magic] = new(
            [DodgingRecruit, RetreatingGates, Dancers, SlidingGate],
            [RisingRecruit, DriftingRecruit, RecruitBesideSaw, ChainedVeterans],
            [RisingGates, TwoGoods, Gamble, GuardedGate],
            [Ambush, Dancers],
            [RoadThreat.Toll, RoadThreat.Guards, RoadThreat.Saw]),

        // Fast, with everything in motion.
        [EraType.Cyberpunk] = new(
            [Belts, SlidingGate, Patrol, DriftingRecruit],
            [RecruitBesideSaw, DodgingRecruit, RecruitOrLoot, RecruitOrGate],
            [Shed, RetreatingGates, TwoGoods, GuardedGate],
            [Dancers, Bombers, Patrol],
            [RoadThreat.Saw, RoadThreat.Shooters, RoadThreat.Toll]),

        // Boarding parties and mines.
        [EraType.Space] = new(
            [Ferry, Bombers, Stampede],
            [RisingRecruit, DriftingRecruit, RecruitOrLoot, ChainedVeterans],
            [GuardedGate, TwoGoods, RetreatingGates],
            [Stampede, Bombers],
            [RoadThreat.Saw, RoadThreat.Guards]),
    };
}

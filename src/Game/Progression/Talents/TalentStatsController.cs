/*
 * Marks the bonuses of talents with their own source flag.
 */
using Game.Data;

namespace Game.Progression;

public sealed class TalentStatsController : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Talents;
}

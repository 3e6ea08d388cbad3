using Game.Player;

namespace Game.Progression;

public sealed class TalentStatsController : SummedStatsController
{
    public override StatSourceFlag StatSourceFlag => StatSourceFlag.Talents;
}

using Engine;
using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>All timelines and eras, built from the era table and the balance table.</summary>
[Table]
[WarmUp("eras")]
public sealed class GameContent
{
    public BalanceTable Balance = null!;
    public EarlyContentOpeningEraRemoteConfig EraRemoteConfig = new();
    public List<TimelineRow> Rows = [];

    public static GameContent Current => Tables.Get<GameContent>("eras");

    public TimelineContainer Timelines => field ??= new(new EraBuilder(Balance, Rows).Build());

    /// <summary>A timeline's entry in the era table.</summary>
    public sealed class TimelineRow
    {
        public List<EraRow> Eras = [];
    }

    public sealed class EraRow
    {
        public EraType Type;

        /// <summary>The earlier era whose name, difficulty and theme this one has; null if it has its own.</summary>
        public EraType? Like;
        public string Name = "";
        public bool IsHard;
        public EraTheme Theme = new();
    }
}

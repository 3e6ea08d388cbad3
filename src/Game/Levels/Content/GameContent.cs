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

    private TimelineContainer? _timelines;
    private GameplayRuntimeConfig? _runtimeConfig;

    public static GameContent Current => Tables.Get<GameContent>("eras");

    public TimelineContainer Timelines => _timelines ??= new TimelineContainer(new EraBuilder(Balance, Rows).Build());

    public GameplayRuntimeConfig RuntimeConfig => _runtimeConfig ??= new GameplayRuntimeConfig(Timelines);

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

using Engine;

namespace Game;

/// <summary>All timelines and eras, built from two tables: who they are, and the numbers of the first era.</summary>
[Table]
public sealed class GameContent
{
    public BalanceTable Balance = null!;
    public EarlyContentOpeningRemoteConfig EarlyContentOpening = new();
    public EarlyContentOpeningEraRemoteConfig EraRemoteConfig = new();
    public List<TimelineRow> Rows = [];

    private TimelineContainer? _timelines;
    private GameplayRuntimeConfig? _runtimeConfig;

    public static GameContent Current => Tables.Get<GameContent>("eras");

    public TimelineContainer Timelines => _timelines ??= new TimelineContainer(new EraBuilder(Balance).Build(Rows));

    public GameplayRuntimeConfig RuntimeConfig => _runtimeConfig ??= new GameplayRuntimeConfig(Timelines);

    /// <summary>A timeline as the table writes it.</summary>
    public sealed class TimelineRow
    {
        public List<EraRow> Eras = [];
    }

    public sealed class EraRow
    {
        public string Name = "";
        public EraType Type;
        public bool IsHard;
        public EraLook Look = new();
    }
}

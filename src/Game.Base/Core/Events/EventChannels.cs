using Engine;

namespace Game.Core;

/// <summary>The gameplay event channels. Listeners subscribe when enabled and must unsubscribe when disabled.</summary>
public sealed class EventChannels
{
    private static readonly PerHost<EventChannels> _shared = new(static () => new EventChannels());

    private readonly EmptyEventChannel _gameStopped = new();
    private readonly EmptyEventChannel _gameContinued = new();
    private readonly EmptyEventChannel _levelStarted = new();
    private readonly EmptyEventChannel _eraCompleted = new();
    private readonly EmptyEventChannel _enemyKilled = new();
    private readonly BoolEventChannel _levelCompleted = new();
    private readonly EmptyEventChannel _energyMissing = new();
    private readonly EmptyEventChannel _reviveOffered = new();
    private readonly StateEventChannel _stateEntered = new();

    private EventChannels() { }

    public static EmptyEventChannel GameStopped => _shared.Value._gameStopped;

    /// <summary>The player was revived and the run goes on.</summary>
    public static EmptyEventChannel GameContinued => _shared.Value._gameContinued;

    public static EmptyEventChannel LevelStarted => _shared.Value._levelStarted;

    /// <summary>True when a level, an era or a timeline was completed, false when the level failed.</summary>
    public static BoolEventChannel LevelCompleted => _shared.Value._levelCompleted;

    public static EmptyEventChannel EraCompleted => _shared.Value._eraCompleted;

    /// <summary>Raised when an enemy warrior dies in a battle.</summary>
    public static EmptyEventChannel EnemyKilled => _shared.Value._enemyKilled;

    /// <summary>The player tried to start a run without energy.</summary>
    public static EmptyEventChannel EnergyMissing => _shared.Value._energyMissing;

    /// <summary>The crowd died where it may be revived. The run waits for the answer.</summary>
    public static EmptyEventChannel ReviveOffered => _shared.Value._reviveOffered;

    /// <summary>The rules have entered a state; the UI follows with its screens.</summary>
    public static StateEventChannel StateEntered => _shared.Value._stateEntered;
}

using Game.Core;

namespace Game.Progression;

public enum CardOperation
{
    None,
    Collect,
    Evolve,
}

public struct CardEventContext(GameMode gameMode, CardOperation cardOperation) : IBaseEventContext
{
    public CardOperation CardOperation = cardOperation;

    public GameMode GameMode { get; set; } = gameMode;
}

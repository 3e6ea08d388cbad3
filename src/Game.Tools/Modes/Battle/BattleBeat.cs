namespace Game.Tools;

/// <summary>An offer of two prizes side by side, and the wave behind it, on which the better choice depends.</summary>
internal sealed record BattleBeat(BattlePrize First, BattlePrize Second, BattleWave Wave);

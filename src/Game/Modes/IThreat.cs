namespace Game.Modes;

/// <summary>What kills warriors in a side mode, apart from enemies.</summary>
internal interface IThreat
{
    /// <summary>Completes "3 fell to": its name, and how to avoid it.</summary>
    string Advice { get; }
}

namespace Engine;

/// <summary>What an element does with the touches that reach it.</summary>
public enum Touches
{
    /// <summary>Only its children may catch them.</summary>
    Pass,

    /// <summary>Its whole area catches them.</summary>
    Catch,

    /// <summary>Nothing from here down catches them.</summary>
    None,
}

namespace Engine;

/// <summary>How an element takes part in hit testing.</summary>
public enum Touches
{
    /// <summary>Only the element's children can be hit.</summary>
    Pass,

    /// <summary>The element's whole rectangle can be hit.</summary>
    Catch,

    /// <summary>Neither the element nor its descendants can be hit.</summary>
    None,
}

namespace Engine;

/// <summary>How an element takes part in hit testing.</summary>
public enum HitTestMode
{
    /// <summary>Only the element's children can be hit.</summary>
    ChildrenOnly,

    /// <summary>The element's whole rectangle can be hit.</summary>
    Block,

    /// <summary>Neither the element nor its descendants can be hit.</summary>
    None,
}

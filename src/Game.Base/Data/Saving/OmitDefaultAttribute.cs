namespace Game.Data;

/// <summary>
/// Leaves a saved field out of the document while it has its type's default value, which must also be its value in a new game. Every field
/// that is added to a section needs it, because the document of a new game may not change.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class OmitDefaultAttribute : Attribute;

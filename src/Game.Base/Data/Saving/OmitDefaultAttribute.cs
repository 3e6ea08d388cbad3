namespace Game.Data;

/// <summary>Leaves a saved field out of the document while it has its type's default value.</summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class OmitDefaultAttribute : Attribute;
